import { list, record, text } from '../../requests/reader';
import type { LeadImageEntry } from '../leads/lead';

export const imageEntry = record({
  IMAGE_PATH: text,
  IMAGE_CAPTION: text,
  /** "YYYY-MM-DD HH:mm:ss", local time. */
  UPLOADED_DATE: text,
  latitude: text,
  longitude: text,
});

export const imageEntries = list(imageEntry);

export type StoredImageList =
  | { state: 'sound'; entries: LeadImageEntry[] }
  /** A complete value with stray characters behind it. `entries` is what a repair would keep, if anything. */
  | { state: 'damaged'; entries?: LeadImageEntry[] }
  | { state: 'unreadable' };

/** Reads a stored list. The service keeps it as a JSON text, and has sometimes appended stray characters. */
export function parseImageList(untrimmed: string): StoredImageList {
  const stored = untrimmed.trim();
  if (!stored) return { state: 'sound', entries: [] };
  const end = endOfFirstValue(stored);
  let entries: LeadImageEntry[] | undefined;
  try {
    const { IMAGE_DATA } = JSON.parse(stored.slice(0, end)) as { IMAGE_DATA?: unknown };
    entries = imageEntries.read(IMAGE_DATA);
  } catch {
    return { state: 'unreadable' };
  }
  if (end < stored.length) return { state: 'damaged', entries };
  return entries ? { state: 'sound', entries } : { state: 'unreadable' };
}

/** Finds the end of the first JSON value in a text, which not every web view tells in its parse error. */
function endOfFirstValue(text: string): number {
  let depth = 0;
  for (const { 0: token, index } of text.matchAll(/"(?:[^"\\]|\\.)*"|[{}[\]]/g)) {
    if (token === '{' || token === '[') depth++;
    else if ((token === '}' || token === ']') && --depth === 0) return index + 1;
  }
  return text.length;
}

export interface ListChange {
  added?: readonly LeadImageEntry[];
  removed?: LeadImageEntry;
  /** Replaces a damaged list by the entries that can be kept. */
  repairs?: boolean;
}

/** The position of an entry in a list, where it is known by its link, or -1. */
const placeOf = (entry: LeadImageEntry | undefined, list: readonly LeadImageEntry[]) =>
  list.findIndex(({ IMAGE_PATH }) => IMAGE_PATH === entry?.IMAGE_PATH);

/**
 * The entries of a list after a change. Gives nothing when the stored list can't be read, or is damaged and
 * the change doesn't repair it.
 */
export function afterChange(
  stored: StoredImageList,
  { added = [], removed, repairs }: ListChange,
): LeadImageEntry[] | undefined {
  if (stored.state === 'unreadable' || (stored.state === 'damaged' && !repairs)) return undefined;
  const { entries } = stored;
  const place = placeOf(removed, entries ?? []);
  return (
    entries && [
      ...entries.filter((_, index) => index !== place),
      ...added.filter((entry) => placeOf(entry, entries) < 0),
    ]
  );
}

/** Whether a list has all added entries, and no longer the removed one. */
export const hasArrived = (
  { added = [], removed }: ListChange,
  entries: readonly LeadImageEntry[],
): boolean => added.every((entry) => placeOf(entry, entries) >= 0) && placeOf(removed, entries) < 0;
