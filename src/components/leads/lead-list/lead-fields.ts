import type { LeadInfo, Stage } from '@services/records/leads/lead';
import { stageBadge } from '@services/records/leads/stage-names';
import { writeDate } from '@services/values/dates';
import type { IconName } from '../../ui/icon/icons';

/** A value of a lead that lists show: as a column of the table, and with its label on a card. */
export interface ListField<Row = LeadInfo> {
  label: string;
  /** What is shown, and what the column sorts by. */
  key: keyof Row & string;
  sortAs?: 'date';
  /** Whether the table can't be sorted by this column. */
  unsorted?: boolean;
  /** Whether the table shows the value as a badge. */
  isBadge?: boolean;
  /** Makes the value a link that does something of its own. */
  link?: { run(row: Row, tap: Event): unknown; icon?: IconName };
  /** Gives the text to show, if that isn't the plain value. */
  text?: (row: Row) => string;
  /** A short mark behind the value. */
  tag?: (row: Row) => string | undefined;
}

export function textOf<Row>(field: ListField<Row>, row: Row): string {
  return field.text ? field.text(row) : String((row[field.key] as string | number | null) ?? '');
}

export const SITE_ID: ListField = { label: 'Site ID', key: 'SITE_ID' };
export const CLIENT_NAME: ListField = { label: 'Client Name', key: 'CUSTOMER_NAME' };
export const SQ_NAME: ListField = { label: 'SQ Name', key: 'SQ_NAME' };
export const PROJECT_TYPE: ListField = { label: 'Project Type', key: 'PROJECT_TYPE' };
export const SOURCE_OF_LEAD: ListField = { label: 'Source of Lead', key: 'SOURCE_OF_LEAD' };
export const FINISH_TYPE: ListField = { label: 'Finish Type', key: 'FINISH_TYPE' };
export const DSS: ListField = { label: 'DSS', key: 'DSS_NAME' };
export const CREATED_ON: ListField = {
  label: 'Created On',
  key: 'CREATION_DATE',
  sortAs: 'date',
  text: (row) => writeDate(row.CREATION_DATE?.replace(/^(\d{4}-\d\d-\d\d).*/, '$1'), 'dd/MM/yyyy'),
};

/** A column with the badge of the lead's stage. If `stages` are given, only these have a badge. */
export function currentStage(stages?: readonly Stage[]): ListField {
  return {
    label: 'Current Stage',
    key: 'CURRENT_STAGE',
    isBadge: true,
    text: (row) => stageBadge(row, stages),
  };
}

/** The site id, with this mark on fast-track leads. */
export function siteIdTagged(fastTrackTag: string | undefined): ListField {
  return { ...SITE_ID, tag: (row) => (row.IS_QUENTA ? fastTrackTag : undefined) };
}
