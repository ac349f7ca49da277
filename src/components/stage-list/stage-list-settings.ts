import type { Navigation, ScreenName } from '@services/navigation/navigation';
import type { LeadInfo, Stage } from '@services/records/lead';
import type { LeadField } from '../lead-list/lead-fields';

/** Who gets something: the listed designations, everybody, or all but the listed ones. */
export type Audience = readonly string[] | 'everybody' | { except: readonly string[] };

export function includes(audience: Audience | undefined, designation: string): boolean {
  if (!audience || audience === 'everybody') return !!audience;
  return 'except' in audience ? !audience.except.includes(designation) : audience.includes(designation);
}

/** All that sets one stage list apart from the others. */
export interface StageListSettings {
  title: string;
  stage: Stage;
  /** The list's endpoint, where it isn't `getAllSite`. */
  endpoint?: 'getAllLeads' | 'getAllCVTLeads';
  /** The screen that a row opens; it is downloaded while the list is read. */
  detail: ScreenName;
  open(navigation: Navigation, row: LeadInfo, designation: string): unknown;

  /** Who gets the search bar with the "My Leads" switch, and who gets it without. */
  switchFor?: Audience;
  searchFor: Audience;
  lostFor?: Audience;
  /** RM users get lost reasons of their own. */
  rmLostReasons?: boolean;
  /** What the table's documents icon tells the designs screen about where it was opened. */
  documentsFrom?: string;

  /** The fifth column, and the last value of the card. */
  extraValue: LeadField;
  showsCreatedOn?: boolean;
  fastTrackTag?: string;
}
