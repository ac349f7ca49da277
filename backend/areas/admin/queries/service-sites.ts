import type { Area } from '../../../area.ts';
import { day } from '../../../dates.ts';
import { seedSite } from '../sites/seed.ts';

/** Adds a site of each colour to the top of the services list, and one that another group holds. */
export const serviceSites: Area = {
  seed(store) {
    const CURRENT_STAGE = 'IN_SERVICE';
    seedSite(store, {
      CURRENT_STAGE,
      OWNER: 'SERVICE',
      OWNER_GROUP: 'SERVICE',
      FOLLOWUP_DATE: day(3),
      IBNUMBER: 'IB-204417',
    });
    for (const COLOR_CODE of ['RED', 'YELLOW', 'GREEN', 'NO COLOR'])
      seedSite(store, { CURRENT_STAGE, COLOR_CODE });
  },
};
