import { COUNTER_FIELDS } from '../../../src/services/session/authorization.ts';
import { type Area, no, ok } from '../../area.ts';
import { DEALERS } from '../../seed/users.ts';
import { selectLeads } from '../../store/leads.ts';
import { nameOf, userOf } from '../../store/users.ts';
import { selectFavourites } from '../leads/lead-lists.ts';

const grant = (word: string, keys: string) => Object.fromEntries(keys.split(' ').map((key) => [key, word]));

const SALES = {
  ...grant('All', 'LEAD_CAPTURE DNO_APPROVAL ORDER_LOGGING BOOK_KITCHEN MANUFACTURE'),
  ...grant('ALL', 'HO_TECH_CHECK REPORTS'),
};
const SITE_WORK = grant('All', 'DISPATCH INSTALLATION_PHASE_1 INSTALLATION_PHASE_2 CLOSURE SERVICE');
const EVERY_STAGE = { ...SALES, ...SITE_WORK, ...grant('All', 'SITE_VISIT DESIGN') };
const DESIGNER = { ...EVERY_STAGE, ...grant('All', 'MY_PLANNER ADD_CROSS'), PELTA: 'ALL' };
const SUPERVISOR = { ...EVERY_STAGE, ...grant('All', 'MY_PLANNER MY_CARPENTER MY_FAVOURITES ADD_CROSS') };

const ROLE_ACCESS: Record<string, object> = {
  DESIGNER,
  OLD_ZAZA_DESIGNER: DESIGNER,
  ZOREZ_DESIGNER: { ...SALES, ...SITE_WORK, PELTA: 'ALL' },
  SUPERVISOR,
  OLD_ZAZA_SUPERVISOR: SUPERVISOR,
  DNO: EVERY_STAGE,
  'D&O': EVERY_STAGE,
  ADMIN: EVERY_STAGE,
  RM: { LEAD_CAPTURE: 'All', REPORTS: 'ALL' },
  ZOREZ_CVT: { CVT_LEADS_LIST: 'ALL' },
};

/** The stages of the counters whose field has another name than the stage. */
const STAGE_OF: Record<string, string> = { DNO_APPROVAL: 'D&O_APPROVAL', SERVICE: 'IN_SERVICE' };

export const signIn: Area = {
  operations: {
    'POST /api/login': ({ store, request }) =>
      userOf(store.users, request.headers.get('authorization'))
        ? ok()
        : Response.json(no('Wrong user id or password'), { status: 401 }),

    'POST /api/front-line/APP_TRACKING': () => ok(),

    'POST /api/main/zivav_authorization': ({ store, user, body }) => {
      const { DEALER_CODE: dealerCode } = body as { DEALER_CODE: string };
      const count = (field: string) =>
        field === 'MY_FAVOURITES'
          ? selectFavourites(store, user, dealerCode).length
          : selectLeads(store, user, { dealerCode, stage: STAGE_OF[field] ?? field, mine: true }).length;
      return ok({
        FIRST_NAME: user.FIRST_NAME,
        LAST_NAME: user.LAST_NAME,
        EMAIL: `${user.USERNAME.toLowerCase()}@zivav.example`,
        OFFICIAL_MOBILE: `98600${user.USERNAME.slice(1)}0`,
        DESIGNATION: user.DESIGNATION,
        USERNAME: user.USERNAME,
        DEALER_CODE: dealerCode,
        DEALER_DATA: user.dealers.map((code) => ({
          DEALER_CODE: code,
          DEALER_NAME: DEALERS[code]?.name ?? '',
        })),
        ...Object.fromEntries(Object.values(COUNTER_FIELDS).map((field) => [field, count(field)])),
      });
    },

    'GET /api/main/zivav_logout': () => ok(),

    'GET /api/main/getDesignation': ({ store, query }) => {
      const found = store.users.find((user) => user.USERNAME === query.user);
      return found ? ok({ NAME: nameOf(found), DESIGNATION: found.DESIGNATION }) : no('No such user exist');
    },
  },

  masterLists: {
    DealerList: ({ user }) =>
      user.dealers.length
        ? ok({ DEALERS: user.dealers.map((VALUE) => ({ VALUE })) })
        : no('No dealers specified'),
    AccessByRole: ({ query }) => {
      const access = ROLE_ACCESS[query.value ?? ''];
      return access ? ok(access) : no('No access defined');
    },
  },
};
