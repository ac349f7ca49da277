import { shownDay } from '@services/values/dates';
export const dashIfEmpty = (value) => value || '-';
/** "05-Mar-2024", and otherwise as `dashIfEmpty`. */
export const readyDate = (day) => (day ? shownDay(day) : dashIfEmpty(day));
/** A long code, such as an ETO order type, may break after its underscores. */
export const ifApplicable = (value) => String(value || 'Not Applicable').replaceAll('_', '_\u200b');
export const DESK_TABS = [
    { value: 'pInfo', label: 'Project Information' },
    { value: 'pDoc', label: 'Project Documents' },
    { value: 'disNote', label: 'Check Discussion Note' },
    { value: 'projectDocZip', label: 'Documents Zip' },
];
