import { writeDate } from '@services/values/dates';
import { stageBadge } from './stage-badge';
export function textOf(field, row) {
    return field.text ? field.text(row) : String(row[field.key] ?? '');
}
export const SITE_ID = { label: 'Site ID', key: 'SITE_ID' };
export const CLIENT_NAME = { label: 'Client Name', key: 'CUSTOMER_NAME' };
export const SQ_NAME = { label: 'SQ Name', key: 'SQ_NAME' };
export const PROJECT_TYPE = { label: 'Project Type', key: 'PROJECT_TYPE' };
export const SOURCE_OF_LEAD = { label: 'Source of Lead', key: 'SOURCE_OF_LEAD' };
export const FINISH_TYPE = { label: 'Finish Type', key: 'FINISH_TYPE' };
export const DSS = { label: 'DSS', key: 'DSS_NAME' };
export const CREATED_ON = {
    label: 'Created On',
    key: 'CREATION_DATE',
    sortAs: 'date',
    text: (row) => writeDate(row.CREATION_DATE?.slice(0, 10), 'dd/MM/yyyy'),
};
/** The stage badge as a column, for these stages or for all. */
export function currentStage(stages) {
    return {
        label: 'Current Stage',
        key: 'CURRENT_STAGE',
        isBadge: true,
        text: (row) => stageBadge(row, stages),
    };
}
/** The site id, with this mark on fast-track leads. */
export function siteIdTagged(fastTrackTag) {
    return { ...SITE_ID, tag: (row) => (row.IS_QUENTA ? fastTrackTag : undefined) };
}
