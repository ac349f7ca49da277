import type { LeadImageEntry } from '../../src/services/records/leads/lead.ts';
import { type Store, table } from './store.ts';

/** The picture lists, by site and event type. */
const lists = table(() => new Map<string, { IMAGE_DATA: LeadImageEntry[]; stray: string }>());

/** Stores a picture list. `stray` characters damage it: they follow its JSON text until the next write. */
export function writeImageList(
  store: Store,
  siteId: string,
  eventType: string,
  IMAGE_DATA: LeadImageEntry[],
  stray = '',
): void {
  lists(store).set(`${siteId} ${eventType}`, { IMAGE_DATA, stray });
}

export function readImageList(store: Store, siteId: string, eventType: string): LeadImageEntry[] {
  return lists(store).get(`${siteId} ${eventType}`)?.IMAGE_DATA ?? [];
}

export function imageListText(store: Store, siteId: string, eventType: string): string {
  const list = lists(store).get(`${siteId} ${eventType}`);
  return list ? JSON.stringify({ IMAGE_DATA: list.IMAGE_DATA }) + list.stray : '';
}
