import { ok } from "../../area.js";
import { seedPictures } from "../../seed/pictures.js";
import { imageListText, readImageList, writeImageList } from "../../store/image-lists.js";
/** The event types that the image history tells, by the names that they have there. */
const HISTORY_NAMES = {
    LEAD_CREATION: 'LEAD_CREATION',
    SITE_VISIT: 'SITE_VISIT_KITCHEN_MEASUREMENT',
    SITE_VISIT_KRF: 'SITE_VISIT_KRF',
};
export const pictures = {
    operations: {
        'PUT /api/main/image_uploaded': ({ store, body }) => {
            const { SITE_ID, IMAGE_EVENT_TYPE } = body;
            return ok(imageListText(store, SITE_ID, IMAGE_EVENT_TYPE));
        },
        'POST /api/main/image_uploaded': ({ store, body }) => {
            const { SITE_ID, IMAGE_EVENT_TYPE, IMAGE_DATA } = body;
            writeImageList(store, SITE_ID, IMAGE_EVENT_TYPE, IMAGE_DATA);
            return ok('Images saved successfully');
        },
        'POST /api/main/image_history': ({ store, body }) => ok(Object.entries(HISTORY_NAMES).map(([name, eventType]) => {
            const IMAGE_DATA = readImageList(store, body.SITE_ID, eventType);
            return { [name]: IMAGE_DATA.length ? [{ IMAGE_DATA }] : [] };
        })),
    },
    seed: seedPictures,
};
