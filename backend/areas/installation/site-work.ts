import {
  ANY_TIME_WORK,
  KITCHEN_USABLE,
  MATERIAL_CHECK,
  type SiteWorkItem,
} from '../../../src/services/records/installation/site-work.ts';
import type { LeadInfo } from '../../../src/services/records/leads/lead.ts';
import { type Area, type Handler, ok } from '../../area.ts';
import { moment } from '../../dates.ts';
import { type Store, table } from '../../store/store.ts';

const SEQUENCE: SiteWorkItem[] = [
  MATERIAL_CHECK,
  'Base Unit Installation',
  'Wall Unit Installation',
  'Counter Top Fixing',
  KITCHEN_USABLE,
  ...ANY_TIME_WORK,
].map((WORK_DONE, index) => ({ POSITION_OF_WORK: index + 1, WORK_DONE }));

/** How many items of the sequence are done by the end of each phase. */
export const WORK_OF = {
  phaseOne: 2,
  phaseTwo: SEQUENCE.length - ANY_TIME_WORK.length,
  all: SEQUENCE.length,
};

/** The works that are done, by site. */
export const doneBySite = table(() => new Map<string, SiteWorkItem[]>());

/** Marks the first items of the sequence as done, a day apart. */
export function seedSiteWork(store: Store, lead: LeadInfo, items: number): void {
  const done = SEQUENCE.slice(0, items).map((item, index) => ({
    ...item,
    WORK_DATE: moment(index - items - 1),
  }));
  doneBySite(store).set(lead.SITE_ID, done);
}

export const readWorkMaster: Handler = () => ok(SEQUENCE);

export const readSiteWork: Handler = ({ store, body }) =>
  ok(doneBySite(store).get(String((body as LeadInfo).SITE_ID)) ?? []);

/** Adds works to a site. The administrator build sends their days with slashes, which become dashes. */
export const addSiteWork: Handler = ({ store, body }) => {
  const { SITE_ID, WORK_DONE_LIST } = body as { SITE_ID: number; WORK_DONE_LIST: SiteWorkItem[] };
  const site = String(SITE_ID);
  const added = WORK_DONE_LIST.map((item) => ({ ...item, WORK_DATE: item.WORK_DATE?.replaceAll('/', '-') }));
  doneBySite(store).set(site, [...(doneBySite(store).get(site) ?? []), ...added]);
  return ok('Site work saved');
};

export const siteWork: Area = {
  operations: {
    'POST /api/main/getsiteworkmaster': readWorkMaster,
    'POST /api/main/getsiteworkdeatils': readSiteWork,
    'POST /api/main/create_siteworkdetails': addSiteWork,
  },
};
