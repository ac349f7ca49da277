import { RECORDED_MEANWHILE } from '../requests/replies';
import type { Changes, Subject } from './changes';
import type { Attempt } from './writes';

export interface Presence<Stored> {
  /** Reads what the lead has of this kind. */
  stored: () => Promise<Stored | undefined>;
  /** Whether what is stored after a write without an answer is what was sent. Absent where that can't be told. */
  isOurs?: (stored: Stored) => boolean;
  /** The service takes a second one in place of the first. Somebody can have corrected it after a try without an answer. */
  mayBeCorrected?: boolean;
}

export const SAVED_BEFORE = 'This had been saved before you changed it. Your change was not saved.';

/**
 * The checks of a write that makes something of which a lead has only one: it is turned down if there is one by then,
 * whoever has recorded it.
 */
export function onlyOne<Stored>(
  changes: Changes,
  about: Subject,
  stillWhere: () => Promise<unknown>,
  { stored, isOurs, mayBeCorrected }: Presence<Stored>,
) {
  const before = async ({ isCorrection }: Attempt) => {
    const [found] = await Promise.all([stored(), stillWhere()]);
    if (found === undefined || (isCorrection && mayBeCorrected)) return;
    changes.turnDown(isCorrection ? SAVED_BEFORE : RECORDED_MEANWHILE, about);
  };
  if (!isOurs) return { before };
  const find = async () => {
    const found = await stored();
    return found !== undefined && isOurs(found);
  };
  return { before, find };
}
