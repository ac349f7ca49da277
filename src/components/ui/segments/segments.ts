import type { Tab } from './tab-bar.component';

export const listPageSegmentsList = ['all', 'overDue', 'days'] as const;
export const commonSegmentsList = ['todo', 'addNote', 'viewDetail', 'siteHistory'] as const;
export const leadCaptureSegmentsList = ['todo', 'addNote', 'viewDetail'] as const;
export const projectSegmentsList = ['leadsWithProject', 'leadsWithoutProject'] as const;

export type ListSegment = (typeof listPageSegmentsList)[number];
export type DetailSegment = (typeof commonSegmentsList)[number];
export type Segment = ListSegment | DetailSegment | (typeof projectSegmentsList)[number];

const LABELS: Record<Segment, string> = {
  all: 'All',
  overDue: 'OverDue',
  days: 'Next 3 Days',
  todo: 'TO DO',
  addNote: 'Add Note',
  viewDetail: 'View Details',
  siteHistory: 'Site History',
  leadsWithProject: 'Leads with project',
  leadsWithoutProject: 'Leads without project',
};

export function tabsOf<Value extends Segment>(segments: readonly Value[]): Tab<Value>[] {
  return segments.map((value) => ({ value, label: LABELS[value] }));
}
