import { ANY_TIME_WORK, KITCHEN_USABLE, MATERIAL_CHECK, } from "../../../src/services/records/installation/site-work.js";
import { ok } from "../../area.js";
import { moment } from "../../dates.js";
import { table } from "../../store/store.js";
const SEQUENCE = [
    MATERIAL_CHECK,
    'Base Unit Installation',
    'Wall Unit Installation',
    'Counter Top Fixing',
    KITCHEN_USABLE,
    ...ANY_TIME_WORK,
].map((WORK_DONE, index) => ({ POSITION_OF_WORK: index + 1, WORK_DONE }));
/** How many items of the sequence take a site through each phase. */
export const WORK_OF = {
    phaseOne: 2,
    phaseTwo: SEQUENCE.length - ANY_TIME_WORK.length,
    all: SEQUENCE.length,
};
/** By site. */
export const doneBySite = table(() => new Map());
/** Marks the first items of the sequence as done, a day apart. */
export function seedSiteWork(store, lead, items) {
    const done = SEQUENCE.slice(0, items).map((item, index) => ({
        ...item,
        WORK_DATE: moment(index - items - 1),
    }));
    doneBySite(store).set(lead.SITE_ID, done);
}
export const readWorkMaster = () => ok(SEQUENCE);
export const readSiteWork = ({ store, body }) => ok(doneBySite(store).get(String(body.SITE_ID)) ?? []);
/** The administrator build writes its days with slashes. */
export const addSiteWork = ({ store, body }) => {
    const { SITE_ID, WORK_DONE_LIST } = body;
    const site = String(SITE_ID);
    const added = WORK_DONE_LIST.map((item) => ({ ...item, WORK_DATE: item.WORK_DATE?.replaceAll('/', '-') }));
    doneBySite(store).set(site, [...(doneBySite(store).get(site) ?? []), ...added]);
    return ok('Site work saved');
};
export const siteWork = {
    operations: {
        'POST /api/main/getsiteworkmaster': readWorkMaster,
        'POST /api/main/getsiteworkdeatils': readSiteWork,
        'POST /api/main/create_siteworkdetails': addSiteWork,
    },
};
