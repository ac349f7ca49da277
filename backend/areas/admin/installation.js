import { ok } from "../../area.js";
import { readinessMaster, readReadinessForm, replaceReadinessForm } from "../installation/readiness.js";
import { addSiteWork, readSiteWork, readWorkMaster } from "../installation/site-work.js";
/** The readiness form and the site work, on the field app's tables: seed them with `seedReadiness` and `seedSiteWork`. */
export const adminInstallation = {
    operations: {
        'POST /api/main/GET_SITE_READINESS_MASTER': ({ body }) => {
            const wanted = body.PROJECT_TYPE.toUpperCase();
            return ok(readinessMaster().filter(({ PROJECT_TYPE }) => PROJECT_TYPE.toUpperCase() === wanted));
        },
        'POST /api/main/GET_SITE_READINESS_FORM': readReadinessForm,
        'POST /api/main/ADD_SITE_READINESS_FORM': replaceReadinessForm,
        'POST /api/main/getSiteWorkMaster': readWorkMaster,
        'POST /api/main/getSiteWorkDetails': readSiteWork,
        'POST /api/main/createSiteWorkDetails': addSiteWork,
    },
};
