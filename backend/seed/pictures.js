import { format, parseISO } from 'date-fns';
import { storeFile } from "../areas/documents/files.js";
import { moment } from "../dates.js";
import { writeImageList } from "../store/image-lists.js";
import { samplePicture } from "./drawings.js";
/** Keeps a drawing or a file among a lead's, and gives its link. */
export function seedFile(store, lead, file) {
    const { name, bytes } = typeof file === 'string' ? { name: `${file}.png`, bytes: samplePicture(file) } : file;
    return storeFile(store, `roderero/${lead.SITE_ID}/${name}`, bytes);
}
/** Gives a lead one of its lists. `stray` characters behind the stored text make it a damaged one. */
export function seedImageList(store, lead, eventType, files, stray = '') {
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
/** Every third lead has reference pictures. */
export function seedPictures(store) {
    for (const lead of store.leads.filter(({ SITE_ID }) => Number(SITE_ID) % 3 === 0)) {
        seedImageList(store, lead, 'LEAD_CREATION', ['green-kitchen', 'bare-room']);
    }
}
