import type { Step } from '@services/writes/submitter';

/** Something that a person may do: what a tap sends, and how to tell whether that is stored. */
export interface Deed {
  kind: string;
  /** What the deed leaves on the lead. This can change with the lead while the form is open. */
  wants?: () => Record<string, unknown>;
  /** For a deed that makes a record: how many there are with the same entries. More than one is a fault. */
  count?: () => number;
  /**
   * Whether all that the step stores is there, and is not a colleague's. Unless given, that is so if `count`
   * finds a record, or if the lead has the values of `wants`.
   */
  isThere?: () => boolean;
  /**
   * Names the record that the deed makes. Only deeds with the same name may remove that record, and each of
   * them may add one more, so that two people can enter the same.
   */
  record?: string;
  step: () => Step<unknown>;
  done?: () => void;
  /** Whether a person who fills in the form again wants a further record. */
  isNewEachTime?: boolean;
  /** Whether a person may correct the entries after a failure, and send them again. */
  isCorrected?: boolean;
}

/** What a person wants to have stored with one step, through all its tries. */
export interface Intent extends Pick<Deed, 'kind' | 'count' | 'record'> {
  no: number;
  device: string;
  lead: string;
  wants: Record<string, unknown>;
  isThere: () => boolean;
  isPresent?: boolean;
  /** Whether it has been stored at any moment. */
  wasThere?: boolean;
  /** The write that has stored it, or has stored it again after it was gone. */
  appeared?: Stored;
  stored: Stored[];
  /** Whether the person has read that it is saved, or may have been saved. */
  isTold: boolean;
  /** How many duplicates are no fault, as the person agreed to them, or a logout made the app forget. */
  agreed: number;
  /** How many such records there were before. */
  earlier: number;
  /** The highest number of such records so far. */
  most: number;
}

/** One write as the service took it. */
export interface Stored {
  at: number;
  sentAt: number;
  device: string;
  tap?: string;
  operation: string;
  /** Whether it came after the app had given it up. */
  isLate: boolean;
  /** Whether the app had read twice what the write rests on, and both reads were slow. */
  isSlow: boolean;
}
