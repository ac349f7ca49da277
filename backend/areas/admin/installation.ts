import { type Area, ok } from '../../area.ts';
import { readinessMaster, readReadinessForm, replaceReadinessForm } from '../installation/readiness.ts';
import { addSiteWork, readSiteWork, readWorkMaster } from '../installation/site-work.ts';

/**
 * The administrator build's readiness form and site work. They are stored with the field app's, so
 * `seedReadiness` and `seedSiteWork` serve for both.
 */
export const adminInstallation: Area = {
  operations: {
    'POST /api/main/GET_SITE_READINESS_MASTER': ({ body }) => {
      const wanted = (body as { PROJECT_TYPE: string }).PROJECT_TYPE.toUpperCase();
      return ok(readinessMaster().filter(({ PROJECT_TYPE }) => PROJECT_TYPE.toUpperCase() === wanted));
    },
    'POST /api/main/GET_SITE_READINESS_FORM': readReadinessForm,
    'POST /api/main/ADD_SITE_READINESS_FORM': replaceReadinessForm,

    'POST /api/main/getSiteWorkMaster': readWorkMaster,
    'POST /api/main/getSiteWorkDetails': readSiteWork,
    'POST /api/main/createSiteWorkDetails': addSiteWork,
  },
};
