import { type Area, no, ok } from '../../area.ts';
import { BOM } from '../../seed/design-contents.ts';
import { changeLead } from '../../store/leads.ts';
import { projects, withProject } from '../design/design-projects.ts';
import { withBearer } from '../design/platform-tokens.ts';

const ORDER_TYPES = {
  ZOREZ: 'ZQ01',
  KAVINESTIL: 'ZQ02',
  ZORA_OWNED_STORES: 'ZQ03',
  COMPONENTS_DISPLAY: 'ZQ04',
  DISPLAY: 'ZQ05',
  RLP: 'ZQ06',
  OLD_ZAZA_LEAD: 'ZQ07',
  ZIVAV_DESIGNER_ZAZA_LEAD: 'ZQ08',
  ETO_ORDER_FROM_2020: 'ZQ09',
  ETO_ORDER_AS_PER_DRAWING: 'ZQ10',
};

/** The number of the sales order that follows an accepted quotation. */
export const salesOrderOf = (siteId = '') => `7${siteId}`;

export const erp: Area = {
  operations: {
    'POST /api/platform/api/sap': withBearer(({ store, user, body }) => {
      const { siteId, docNum } = body as Record<string, string>;
      changeLead(store, user, siteId, {
        SO_NUMBER: salesOrderOf(siteId),
        SAP_B1_QUOTATION_NO: docNum,
        B1_QUOTATION_SUBMISSION_STATUS: true,
      });
      return { status: 1 };
    }),

    'POST /api/platform/api/sap/s4': withBearer(({ store, user, body }) => {
      const { siteId, orderType } = body as Record<string, string>;
      if (!orderType) return { status: 0, message: 'The order type is missing' };
      const S4_SQ_NO = `20${siteId}`;
      changeLead(store, user, siteId, {
        S4_SQ_NO,
        SO_NUMBER: salesOrderOf(siteId),
        SEND_TO_S4_CLICKED: true,
        SEND_TO_S4_SUBMISSION_STATUS: true,
        S4_SQ_RESPONSE_MESSAGE: `Sales quotation ${S4_SQ_NO} created`,
      });
      return { status: 1 };
    }),

    'POST /api/platform/api/imos/upload/:leadId': withBearer(({ store, params }) =>
      projects(store).some(({ customerId, isFinalized }) => isFinalized && customerId === params.leadId)
        ? { status: 1 }
        : { status: 0, message: 'The lead has no finalized design' },
    ),

    'GET /api/platform/api/projects/:id/etojson': withProject(() => ({
      status: 1,
      products: BOM.map(({ name, shortDescription, quantity, rate }) => ({
        Code: name,
        Description: shortDescription,
        Quantity: quantity,
        Rate: rate,
      })),
    })),
  },

  masterLists: {
    S4_ORDER_TYPE_CODE: () =>
      ok(Object.entries(ORDER_TYPES).map(([CATEGORY, VALUE]) => ({ CATEGORY, VALUE }))),

    VERIFY_ETO: ({ store, request }) => {
      // The app doesn't encode the credentials, so they are read raw. Decoding would turn "+" into a blank.
      const credentials = Buffer.from(request.url.split('&subCategoryType=')[1] ?? '', 'base64').toString(
        'latin1',
      );
      const isKnown = store.users.some(({ USERNAME, password }) => credentials === `${USERNAME}:${password}`);
      return isKnown ? ok('Verified') : no('Invalid credentials');
    },
  },
};
