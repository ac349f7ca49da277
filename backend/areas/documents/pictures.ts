import type { LeadImageEntry } from '../../../src/services/records/leads/lead.ts';
import { type Area, ok } from '../../area.ts';
import { seedPictures } from '../../seed/pictures.ts';
import { imageListText, readImageList, writeImageList } from '../../store/image-lists.ts';

interface ListRequest {
  SITE_ID: string;
  IMAGE_EVENT_TYPE: string;
  IMAGE_DATA: LeadImageEntry[];
}

/** The picture lists that the image history contains: its names for them, with their event types. */
const HISTORY_NAMES = {
  LEAD_CREATION: 'LEAD_CREATION',
  SITE_VISIT: 'SITE_VISIT_KITCHEN_MEASUREMENT',
  SITE_VISIT_KRF: 'SITE_VISIT_KRF',
};

export const pictures: Area = {
  operations: {
    'PUT /api/main/image_uploaded': ({ store, body }) => {
      const { SITE_ID, IMAGE_EVENT_TYPE } = body as ListRequest;
      return ok(imageListText(store, SITE_ID, IMAGE_EVENT_TYPE));
    },

    'POST /api/main/image_uploaded': ({ store, body }) => {
      const { SITE_ID, IMAGE_EVENT_TYPE, IMAGE_DATA } = body as ListRequest;
      writeImageList(store, SITE_ID, IMAGE_EVENT_TYPE, IMAGE_DATA);
      return ok('Images saved successfully');
    },

    'POST /api/main/image_history': ({ store, body }) =>
      ok(
        Object.entries(HISTORY_NAMES).map(([name, eventType]) => {
          const IMAGE_DATA = readImageList(store, (body as ListRequest).SITE_ID, eventType);
          return { [name]: IMAGE_DATA.length ? [{ IMAGE_DATA }] : [] };
        }),
      ),
  },

  seed: seedPictures,
};
