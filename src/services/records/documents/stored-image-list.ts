import type { LeadImageEntry } from '../leads/lead';

export type StoredImageList =
  | { state: 'sound'; entries: LeadImageEntry[] }
  /** A complete value with stray characters behind it. `entries` is what a repair would keep, if anything. */
  | { state: 'damaged'; entries?: LeadImageEntry[] }
  | { state: 'unreadable' };

/** The service keeps a list as a JSON text, and has been known to append to it. */
export function parseImageList(stored: string | null | undefined): StoredImageList {
  const text = String(stored ?? '').trim();
  if (!text) return { state: 'sound', entries: [] };
  const end = endOfFirstValue(text);
  let entries: LeadImageEntry[] | undefined;
  try {
    const { IMAGE_DATA } = JSON.parse(text.slice(0, end)) as { IMAGE_DATA?: unknown };
    if (Array.isArray(IMAGE_DATA)) entries = soundEntries(IMAGE_DATA);
  } catch {
    return { state: 'unreadable' };
  }
  if (end < text.length) return { state: 'damaged', entries };
  return entries ? { state: 'sound', entries } : { state: 'unreadable' };
}

/** One entry whose link or caption is no text must not hide the others. */
export function soundEntries(entries: unknown): LeadImageEntry[] {
  if (!Array.isArray(entries)) return [];
  return (entries as (Partial<LeadImageEntry> | null)[]).flatMap((entry) => {
    if (!entry || typeof entry !== 'object') return [];
    const texts = {
      IMAGE_PATH: String(entry.IMAGE_PATH ?? ''),
      IMAGE_CAPTION: String(entry.IMAGE_CAPTION ?? ''),
    };
    return { ...entry, ...texts } as LeadImageEntry;
  });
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
