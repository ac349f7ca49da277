import { RECORDED_MEANWHILE } from '../requests/replies';
import type { Changes, Subject } from './changes';
import type { Attempt } from './writes';

export interface Presence<Stored> {
  /** Reads what the lead has of this kind. */
  existing: () => Promise<Stored | undefined>;
  /**
   * Whether a record that is found after a write without an answer is the one that was sent. Leave it out if
   * nobody can tell.
   */
  isOurs?: (existing: Stored) => boolean;
  /**
   * Whether the service replaces the first record by a second one. Then the user can still correct a first
   * try that got no answer.
   */
  mayBeCorrected?: boolean;
}

export const SAVED_BEFORE = 'This had been saved before you changed it. Your change was not saved.';

/**
 * The checks for something that a lead has only once, such as its delivery. The write is turned down if the
 * lead already has one, whoever has recorded it.
 */
export function onlyOne<Stored>(
  changes: Changes,
  about: Subject,
  stillWhere: () => Promise<unknown>,
  { existing, isOurs, mayBeCorrected }: Presence<Stored>,
) {
  const before = async ({ isCorrection }: Attempt) => {
    const [found] = await Promise.all([existing(), stillWhere()]);
    if (found === undefined || (isCorrection && mayBeCorrected)) return;
    changes.turnDown(isCorrection ? SAVED_BEFORE : RECORDED_MEANWHILE, about);
  };
  if (!isOurs) return { before };
  const find = async () => {
    const found = await existing();
    return found !== undefined && isOurs(found);
  };
  return { before, find };
}
