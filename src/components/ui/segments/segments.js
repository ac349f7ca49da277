export const listPageSegmentsList = ['all', 'overDue', 'days'];
export const commonSegmentsList = ['todo', 'addNote', 'viewDetail', 'siteHistory'];
export const leadCaptureSegmentsList = ['todo', 'addNote', 'viewDetail'];
export const projectSegmentsList = ['leadsWithProject', 'leadsWithoutProject'];
const LABELS = {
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
export function tabsOf(segments) {
    return segments.map((value) => ({ value, label: LABELS[value] }));
}
