import type { Step } from '@services/writes/submitter';

/** Something that a person may do: what a tap sends, and how to tell whether that is stored. */
export interface Deed {
  kind: string;
  /** What it leaves on the lead. It can change while the form stands open, since that follows the lead. */
  wants?: () => Record<string, unknown>;
  /** Of a record of its own: how many there are with the same entries. More than one is a fault. */
  count?: () => number;
  /**
   * Whether all that the step stores is there, and is not a colleague's. Unless given, one is there, or the lead has what
   * this wants.
   */
  isThere?: () => boolean;
  /**
   * Names what it makes. Only deeds of that name may take it away again, and each of them means one more, so that two people
   * can enter the same.
   */
  record?: string;
  step: () => Step<unknown>;
  done?: () => void;
  /** Whoever fills it in again means another one. */
  isNewEachTime?: boolean;
  /** After a failure, somebody may correct it and send that. */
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
  /** Whether it was there at any moment. */
  wasThere?: boolean;
  /** What made it appear, or the latest of its kind. */
  appeared?: Stored;
  stored: Stored[];
  /** Whether somebody has read that it is saved, or may be. */
  isTold: boolean;
  /** How many more of its kind are nobody's fault: the person agreed to them, or a logout made the app forget. */
  agreed: number;
  /** How many there were before. */
  earlier: number;
  /** The highest count so far. */
  most: number;
}

/** One write as the service took it. */
export interface Stored {
  at: number;
  sentAt: number;
  device: string;
  tap?: string;
  operation: string;
  /** It came after the app had given it up. */
  isLate: boolean;
  /** The app has read twice what it rests on, and both times that took long. */
  isSlow: boolean;
}
