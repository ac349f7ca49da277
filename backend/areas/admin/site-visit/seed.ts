import type { Area } from '../../../area.ts';
import { day } from '../../../dates.ts';
import { seedComment } from '../../../seed/comments.ts';
import type { Drawing } from '../../../seed/drawings.ts';
import { seedFile } from '../../../seed/pictures.ts';
import type { Store } from '../../../store/store.ts';
import type { StoredSite } from '../sites/rows.ts';
import { seedSite } from '../sites/seed.ts';

const PICTURE_SETS: Record<string, Drawing> = {
  'Upload Site Measurement Images': 'floor-plan',
  'Reference Images': 'bare-room',
};

/** Gives a site one picture in each of the two sets that the move to design needs. */
export function seedVisitPictures(store: Store, site: StoredSite): void {
  for (const [PAGE_TITLE, drawing] of Object.entries(PICTURE_SETS)) {
    seedComment(store, site, {
      COMMENT_TITLE: 'IMAGE_UPLOAD',
      COMMENT_TYPE: 'LEAD_CAPTURE',
      COMMNENTED_BY: '',
      PAGE_TITLE,
      ATTACHMENT_URL: [seedFile(store, site, drawing)],
    });
  }
}

export const adminSiteVisitSeed: Area = {
  seed(store) {
    const visit = { CURRENT_STAGE: 'SITE_VISIT', FOLLOWUP_DATE: day(2) } as const;
    seedSite(store, { ...visit, OWNER: 'DC' });
    const visited = seedSite(store, { ...visit, MONEY_RECEIVED: 1500 }, ['COLLECT_SITE_VISIT_CHARGES']);
    seedVisitPictures(store, visited);
    seedSite(store, { ...visit, PROJECT_TYPE: 'Wardrobe' });
  },
};
