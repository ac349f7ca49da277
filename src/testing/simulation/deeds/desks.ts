import { ErpOrders } from '@services/design-platform/quotations/erp-orders';
import { Desks } from '@services/records/desks/desks';
import type { OlEntries } from '@services/records/desks/ol-order';
import { Leads } from '@services/records/leads/leads';
import type { HandOver } from '@services/records/leads/workflow-record';
import type { Deed } from '../intent';
import type { Occasion, Situation } from './situation';

const DESIGNERS = { OWNER: 'DL001', OWNER_GROUP: 'DESIGNER' };

const handOver =
  (
    kind: string,
    stepOf: (at: Situation) => HandOver,
    wantsOf: (step: HandOver) => object = () => DESIGNERS,
  ) =>
  (at: Situation): Deed => {
    const step = stepOf(at);
    return {
      kind,
      wants: () => ({ ...wantsOf(step) }),
      step: () => ({ send: () => at.get(Leads).handOver(at.now(), step) }),
      isCorrected: true,
    };
  };

/** A manager assigns the lead to one of the desk's members. */
const assignment = (activity: 'DC_RE-ASSIGNMENT' | 'TC_RE-ASSIGNMENT', ...members: string[]) =>
  handOver(
    'an assignment',
    (at) => ({ activity, member: at.luck.pick(members) }),
    (step) => ({
      OWNER: 'member' in step && step.member,
      // An assignment in the design centre clears the reason for which the lead was last sent back.
      ...(activity === 'DC_RE-ASSIGNMENT' && { DC_REFERBACK_REMARKS: '' }),
    }),
  );

const referBack = handOver(
  'the way back with a reason',
  (at) => ({ activity: 'DC_REFER_BACK', reason: at.text('reason') }),
  (step) => ({ ...DESIGNERS, DC_REFERBACK_REMARKS: 'reason' in step && step.reason }),
);

/** The desk saves one of two entries of an order. */
function orderEntry(at: Situation): Deed {
  const name = at.luck.pick(['OL_OVERDUE_DATE_FORMATED', 'ZOREZ_PO_DATE_FORMATED'] as const);
  const entries: OlEntries = { [name]: at.luck.day() };
  return {
    kind: 'an entry of the order',
    wants: () => ({ ...entries }),
    step: () => ({ send: () => at.get(Desks).updateOrder(at.now(), entries) }),
    isCorrected: true,
  };
}

/** Sends a quotation to the ERP. A second one would be a fault, since the dealer is debited for each. */
function quotation(at: Situation): Deed {
  const erp = at.get(ErpOrders);
  const send = async () => {
    const order = at.now();
    const answer = await erp.submitQuotationToS4({ projectId: 'P1', order, isZorez: false }, 'DL001', 'ZQ08');
    if (answer !== true) throw new Error(answer);
  };
  return {
    kind: 'a quotation for the ERP',
    count: () => at.written('a quotation for the ERP', 'POST s4'),
    step: () => ({ send }),
  };
}

const DESIGN_CENTRE = { by: ['DC_MANAGER', 'DC_DESIGNER'], owner: 'DC' };
const TECH_CHECK = { by: ['TECH_CHECK_MANAGER'], owner: 'TC' };
const ORDER_LOGGING = { by: ['MANAGER_OPERATIONS'], stages: ['ORDER_LOGGING'], owner: 'OL' };

export const DESKS: Occasion[] = [
  { deed: assignment('DC_RE-ASSIGNMENT', 'P1016', 'P1020'), ...DESIGN_CENTRE, often: 5 },
  {
    deed: handOver('the way back from the design centre', () => ({ activity: 'DC_APPROVED' })),
    ...DESIGN_CENTRE,
    often: 3,
  },
  { deed: referBack, ...DESIGN_CENTRE, often: 3 },
  { deed: assignment('TC_RE-ASSIGNMENT', 'P1018', 'P1021'), ...TECH_CHECK, often: 5 },
  {
    deed: handOver('the way back from the tech check', () => ({ activity: 'HO_TECHCHECK_REQUEST_APPROVED' })),
    ...TECH_CHECK,
    often: 3,
  },
  { deed: orderEntry, ...ORDER_LOGGING, often: 8 },
  { deed: quotation, ...ORDER_LOGGING, often: 3 },
];
