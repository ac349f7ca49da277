import type { OlDeskRow } from '../../../src/services/records/desks/ol-order.ts';
import type { OlSiteUpdateRequest } from '../../../src/services/records/desks/ol-updates.ts';
import { type Area, ok, paged } from '../../area.ts';
import { changeLead } from '../../store/leads.ts';
import type { Store } from '../../store/store.ts';
import { deskMembers, deskRows } from '../desks/desks.ts';
import { seedOrderDesk } from './order-desk-seed.ts';

const NOTHING_ENTERED = {
  OL_OVERDUE_DATE_FORMATED: '',
  ZOREZ_PO_DATE_FORMATED: '',
  SAP_B1_QUOTATION_NO: '',
  SO_NUMBER: '',
  B1_QUOTATION_SUBMISSION_STATUS: false,
  SEND_TO_S4_CLICKED: false,
  SEND_TO_S4_SUBMISSION_STATUS: false,
  S4_SQ_RESPONSE_MESSAGE: '',
  TYPE_OF_CATALOUGE: '',
  SCHEME_1: '',
  SCHEME_2: '',
};

function orderRow(store: Store, site: OlDeskRow): OlDeskRow {
  const last = (activity: string) =>
    store.history.findLast((step) => step.SITE_ID === site.SITE_ID && step.LAST_UPDATE_ACTIVITY === activity);
  const approvedBy = last('HO_TECHCHECK_REQUEST_APPROVED')?.LAST_UPDATED_BY;
  const approver = store.users.find(({ USERNAME }) => USERNAME === approvedBy);
  return {
    ...NOTHING_ENTERED,
    APP_ID: 'ZIVAV',
    APP_VERSION: '1.0.0',
    STD_NONSTD: site.TYPE_OF_ORDER ?? '',
    ORDER_RECEIVED_DATE: last('LOG_ORDER')?.UPDATION_DATE,
    HO_TECH_APPROVED_BY: approvedBy,
    APPROVED_BY_DESIGNATION: approver?.DESIGNATION,
    HO_TECH_FIRST_NAME: approver?.FIRST_NAME,
    HO_TECH_LAST_NAME: approver?.LAST_NAME,
    ...site,
  };
}

export const orderDesk: Area = {
  operations: {
    'POST /api/main/getSiteOL': ({ store, user, body }) => {
      const { LIMIT, OFFSET } = body as Record<string, number>;
      const orders = deskRows(store, user, 'OL')
        .filter(({ CURRENT_STAGE }) => CURRENT_STAGE === 'ORDER_LOGGING')
        .map((site) => orderRow(store, site));
      return paged(orders, LIMIT, OFFSET);
    },

    'POST /api/main/ol_authorization': deskMembers('OL'),

    // The two status flags are not stored, since only the ERP sets them. The app sends them as they were
    // before the ERP answered.
    'POST /api/main/ol_update_site': ({ store, user, body }) => {
      const update = body as OlSiteUpdateRequest;
      changeLead(store, user, update.SITE_ID, {
        OL_OVERDUE_DATE_FORMATED: update.OL_OVERDUE_DATE,
        ZOREZ_PO_DATE_FORMATED: update.ZOREZ_PO_DATE,
        SAP_B1_QUOTATION_NO: update.SAP_B1_QUOTATION_NO,
        SEND_TO_S4_CLICKED: update.SEND_TO_S4_CLICKED,
      });
      return ok('Site updated successfully');
    },

    'GET /api/main/sms_sodocument': () => ok('SMS sent'),
  },

  seed: seedOrderDesk,
};
