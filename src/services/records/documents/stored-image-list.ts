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

/** The service keeps a list as a JSON text, and has been known to append to it. */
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

/** Found by scanning, since not every web view names the place in its parse error. */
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
  /** Takes what can be kept of a damaged list. */
  repairs?: boolean;
}

/** An entry is known by its link. */
const placeOf = (entry: LeadImageEntry | undefined, list: readonly LeadImageEntry[]) =>
  list.findIndex(({ IMAGE_PATH }) => IMAGE_PATH === entry?.IMAGE_PATH);

/** What a changed list holds; nothing when it can't be told what is stored. */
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

/** Whether a list already holds a change. */
export const hasArrived = (
  { added = [], removed }: ListChange,
  entries: readonly LeadImageEntry[],
): boolean => added.every((entry) => placeOf(entry, entries) >= 0) && placeOf(removed, entries) < 0;
