import { format, parseISO } from 'date-fns';
import type { LeadImageEntry, LeadInfo } from '../../src/services/records/leads/lead.ts';
import { storeFile } from '../areas/documents/files.ts';
import { moment } from '../dates.ts';
import { writeImageList } from '../store/image-lists.ts';
import type { Store } from '../store/store.ts';
import { type Drawing, samplePicture } from './drawings.ts';

export type SeedFile = Drawing | { name: string; bytes: Blob };

/** Stores a drawing or a file among those of the lead, and gives its link. */
export function seedFile(store: Store, lead: LeadInfo, file: SeedFile): string {
  const { name, bytes } =
    typeof file === 'string' ? { name: `${file}.png`, bytes: samplePicture(file) } : file;
  return storeFile(store, `roderero/${lead.SITE_ID}/${name}`, bytes);
}

/** Gives a lead one of its picture lists. `stray` characters behind the stored text damage the list. */
export function seedImageList(
  store: Store,
  lead: LeadInfo,
  eventType: string,
  files: SeedFile[],
  stray = '',
): LeadImageEntry[] {
  const UPLOADED_DATE = lead.CREATION_DATE ?? moment();
  const time = format(parseISO(UPLOADED_DATE), 'dd-MM-yyyy HHmmss');
  const entries = files.map((file) => {
    const [name, extension = 'png'] = (typeof file === 'string' ? file : file.name).split('.');
    const IMAGE_CAPTION = `${lead.SITE_ID}-${name}-${time}.${extension}`;
    return {
      IMAGE_PATH: seedFile(store, lead, file),
      IMAGE_CAPTION,
      UPLOADED_DATE,
      latitude: '',
      longitude: '',
    };
  });
  writeImageList(store, lead.SITE_ID, eventType, entries, stray);
  return entries;
}

/** Gives every third lead reference pictures. */
export function seedPictures(store: Store): void {
  for (const lead of store.leads.filter(({ SITE_ID }) => Number(SITE_ID) % 3 === 0)) {
    seedImageList(store, lead, 'LEAD_CREATION', ['green-kitchen', 'bare-room']);
  }
}
