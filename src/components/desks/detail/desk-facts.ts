export interface DeskFact {
  heading: string;
  /** A line feed in the text starts a new line on the screen. */
  value: string | number | undefined;
}

/** The value or "Not Applicable". A long code, such as an ETO order type, can break after its underscores. */
export const ifApplicable = (value: string | undefined) =>
  String(value || 'Not Applicable').replaceAll('_', '_\u200b');

export const DESK_TABS = [
  { value: 'pInfo', label: 'Project Information' },
  { value: 'pDoc', label: 'Project Documents' },
  { value: 'disNote', label: 'Check Discussion Note' },
  { value: 'projectDocZip', label: 'Documents Zip' },
] as const;

export type DeskSegment = (typeof DESK_TABS)[number]['value'];
