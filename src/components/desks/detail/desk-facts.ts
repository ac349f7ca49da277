import { writeDate } from '@services/values/dates';

export interface DeskFact {
  heading: string;
  /** A line feed breaks it. */
  value: string | number | undefined;
}

/** The empty text gives "-", and a missing value stays blank. */
export const dashIfEmpty = (value: string | undefined) => (value === '' ? '-' : value);

/** "05-Mar-2024", and otherwise as `dashIfEmpty`. */
export const readyDate = (day: string | undefined) => (day ? writeDate(day, 'dd-MMM-yyyy') : dashIfEmpty(day));

export const ifApplicable = (value: string | undefined) => value || 'Not Applicable';
