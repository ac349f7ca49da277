import type { LeadInfo, Stage } from '../../src/services/records/leads/lead.ts';
import { day, moment } from '../dates.ts';
import { factoryFields } from '../store/factory.ts';
import { addLead, nextSiteId } from '../store/leads.ts';
import type { Store } from '../store/store.ts';
import { nameOf } from '../store/users.ts';
import * as lists from './master-lists.ts';
import { DEALERS } from './users.ts';

// prettier-ignore
const FIRST_NAMES = [
  'Aarav', 'Priya', 'Rajesh', 'Kavita', 'Imran', 'Deepa', 'Sanjay', 'Neha', 'Joseph', 'Shalini', 'Amit', 'Rukhsar',
  'Venkat', 'Anjali', 'Gurpreet', 'Madhuri', 'Nikhil', 'Swati', 'Prakash', 'Ritu', 'Yash', 'Bhavna', 'Dinesh',
];
// prettier-ignore
const LAST_NAMES = [
  'Kulkarni', 'Sharma', 'Reddy', 'Patil', 'Shaikh', 'Agarwal', 'Fernandes', 'Chatterjee', 'Gowda', 'Mehta', 'Singh',
  'Naidu', 'Jain', 'Gokhale', 'Thomas', 'Chauhan', 'Hegde', 'Malhotra', 'Shah', 'Mishra', 'Kamath', 'Rathore',
  'Verma', 'Bhosale', 'Das', 'Saxena', 'Trivedi', 'Ansari', 'Krishnan',
];
const BUILDINGS = [
  'Sai Residency',
  'Green Acres',
  'Lotus Heights',
  'Ganga Vihar',
  'Palm Grove',
  'Silver Oak',
];
const ROADS = ['MG Road', 'Station Road', 'Temple Street', 'Ring Road', 'Lake View Road'];

/** The stages in their order, each with the step into it, and how many leads the first dealer has there. */
const WORKFLOW: [stage: Stage, activity: string, count: number, group?: string][] = [
  ['LEAD_CREATION', 'LEAD_CREATION', 170],
  ['SITE_VISIT', 'SITE_VISIT_DATE_UPDATE', 18],
  ['DESIGN', 'INITIATE_DESIGN', 16],
  ['BOOK_KITCHEN', 'KITCHEN_BOOKING', 12],
  ['D&O_APPROVAL', 'SENT_FOR_APPROVAL', 10, 'D&O'],
  ['HO_TECH_CHECK', 'HO_TECHCHECK_REQUEST', 10, 'TC'],
  ['ORDER_LOGGING', 'LOG_ORDER', 10, 'OL'],
  ['ORDER_LOG', 'INITIATE_ORDER', 14],
  ['DISPATCH', 'DISPATCH_INSTRUCTION', 10],
  ['INSTALLATION', 'TAKE_DELIVERY', 18],
  ['SITE_CLOSURE', 'INSTALLATION_COMPLETED', 10],
  ['IN_SERVICE', 'SERVICE_STARTED', 10],
  ['CLOSED', 'SITE_CLOSED', 4],
  ['CLOSED_SERVICE', 'SERVICE_CLOSED', 3],
];

/** Lets a lead hold values as the services send them, though its type forbids them: null, "null", numbers. */
const asServed = <Name extends keyof LeadInfo>(members: Record<Name, unknown>) =>
  members as Pick<LeadInfo, Name>;

const pick = <Value>(values: readonly Value[], number: number) => values[number % values.length] as Value;
const positionOf = (stage: Stage) => WORKFLOW.findIndex(([name]) => name === stage);

/** Adds a believable lead: by default a new one of the designer P1001 at DL001, due in four days. */
export function seedLead(store: Store, given: Partial<LeadInfo> = {}): LeadInfo {
  const { CURRENT_STAGE = 'LEAD_CREATION', AGENT_CODE = 'DL001', CREATED_BY = 'P1001' } = given;
  const number = store.leads.length;
  const dealer = DEALERS[AGENT_CODE];
  const designer = store.users.find((user) => user.USERNAME === CREATED_BY);
  if (!dealer || !designer) throw new Error(`No dealer ${AGENT_CODE}, or no user ${CREATED_BY}`);

  const position = positionOf(CURRENT_STAGE);
  const hasReached = (stage: Stage) => position >= positionOf(stage);
  const [, activity, , desk] = WORKFLOW[position] ?? [];
  const name = given.CUSTOMER_NAME ?? `${pick(FIRST_NAMES, number)} ${pick(LAST_NAMES, number)}`;
  const mobile = given.CUST_ID ?? String(9820000000 + number * 104729);
  const projectType = given.PROJECT_TYPE ?? pick(lists.PROJECT_TYPES, pick([0, 0, 1, 0, 2, 0, 3], number));
  const address = `${101 + (number % 9) * 101}, ${pick(BUILDINGS, number)}, ${pick(ROADS, number)}, ${dealer.city}`;
  const age = position * 6;
  const material = 185000 + (number % 23) * 17500;
  const installation = 12000 + (number % 7) * 1500;

  const lead: LeadInfo = {
    SITE_ID: nextSiteId(store),
    AGENT_CODE,
    CUST_ID: mobile,
    CURRENT_STAGE,
    CRM_LEAD_NUMBER: `CRM${580100 + number}`,
    SQ_NAME: `${name}-${projectType}`,
    STATUS: 'ACTIVE',
    OWNER: desk ?? AGENT_CODE,
    OWNER_GROUP: desk ?? (designer.DESIGNATION === 'RM' ? 'RM' : 'DESIGNER'),
    LAST_UPDATE_ACTIVITY: activity,
    LAST_UPDATED_BY: CREATED_BY,
    LAST_UPDATED_BY_DESIGNER: CREATED_BY,
    LAST_UPDATED_BY_DESIGNER_DESIGNATION: designer.DESIGNATION,
    DSS_NAME: nameOf(designer),
    CREATED_BY,
    CREATION_DATE: moment(-age),
    UPDATION_DATE: moment(),
    CUSTOMER_NAME: name,
    BILLING_NAME: name,
    MOBILE_NUMBER_PRIMARY: mobile,
    EMAIL: `${name.toLowerCase().replace(/[^a-z]+/g, '.')}@example.com`,
    CUSTOMER_OCCUPATION: pick(lists.OCCUPATIONS, number),
    ADDRESS: address,
    BILLING_ADDRESS: address,
    PROJECT_PRIORITY: pick(lists.PRIORITIES, number),
    PROJECT_TYPE: projectType,
    SITE_TYPE: 'KITCHEN',
    SOURCE_OF_LEAD: designer.DESIGNATION === 'ZOREZ_DESIGNER' ? 'ZOREZ' : pick(lists.LEAD_SOURCES, number),
    DEALER_NAME: dealer.name,
    DEALER_ADDRESS: `12, Market Yard, ${dealer.city} ${dealer.pincode}`,
    DEALER_MOBILE: '9890012345',
    DEALER_GST_NO: '27AAPFS0939F1ZV',
    CUSTOMER_STORE_VISIT_DATE_FORMATED: day(-age),
    FINISH_TYPE: '',
    FINISH_TYPE_OTHER: '',
    BOOKING_AMOUNT: '',
    TOTAL_SITE_VALUE: '',
    MONEY_RECEIVED: '',
    MONEY_COLLECTED_YN: '',
    ...asServed({
      ALTERNATE_EMAIL: null,
      CUSTOMER_AGE: 28 + (number % 35),
      INSTALLATION_AMOUNT: null,
      ADVANCE_AMOUNT_RECEIVED: 'null',
    }),
    COMPLETE_SITE_ADDRESS_YN: 'NO',
    INSTALLATION_PHASE: '',
    TARGET_SLA_DATE: hasReached('CLOSED') ? '' : day(4),
    TARGET_SLA_REASON: 'As agreed with the customer',
    ...(hasReached('SITE_VISIT') && {
      CUSTOMER_CALLING_DATE_FORMATED: day(1 - age),
      CUST_CALLING_REMARKS: 'Interested',
      SCHEDULED_DATE: day(7 - age),
      SCHEDULED_DATE_FORMATED: day(7 - age),
    }),
    ...(hasReached('DESIGN') && {
      TYPE_OF_CONSTRUCTION: pick(lists.CONSTRUCTION_TYPES, number),
      TYPE_OF_SITE: pick(lists.SITE_TYPES, number),
      ...asServed({ KITCHEN_SIZE: 80 + (number % 9) * 10 }),
      MONEY_COLLECTED_YN: 'YES',
      MONEY_RECEIVED: '1,000',
      COMPLETE_SITE_ADDRESS_YN: 'YES',
      COMPLETE_SITE_ADDRESS: `${address}, ${dealer.state} ${dealer.pincode}`,
      COMPLETE_SITE_ADDRESS_LOCATION_URL: `https://maps.example.com/?ll=${dealer.at}`,
    }),
    ...(hasReached('BOOK_KITCHEN') && {
      FINISH_TYPE: pick(lists.FINISHES, number),
      BOOKING_AMOUNT: material,
      INSTALLATION_AMOUNT: String(installation),
      TOTAL_SITE_VALUE: material + installation,
      ADVANCE_AMOUNT_COLLECTED_YN: 'YES',
      ADVANCE_AMOUNT_RECEIVED: 25000,
      BOOK_KITCHEN_DATE: day(18 - age),
    }),
    ...(hasReached('INSTALLATION') && { INSTALLATION_PHASE: 'INSTALLATION_PHASE_1' }),
    ...given,
  };
  Object.assign(lead, factoryFields(lead), given);

  WORKFLOW.slice(0, Math.max(0, Math.min(position, positionOf('IN_SERVICE')))).forEach(
    ([stage, step], index) => {
      const UPDATION_DATE = moment(index * 6 - age);
      store.history.push({ ...lead, CURRENT_STAGE: stage, LAST_UPDATE_ACTIVITY: step, UPDATION_DATE });
    },
  );
  return addLead(store, lead);
}

/** The designers of the leads, in turn. Most leads are P1001's, whose first list thus has three pages. */
const AUTHORS = ['P1001', 'P1001', 'P1001', 'P1006', 'P1001', 'P1019', 'P1001', 'P1008', 'P1001', 'P1001'];

export function seedLeads(store: Store): void {
  for (const [CURRENT_STAGE, , count] of WORKFLOW.toReversed()) {
    const others = ['DL002', 'DL002', 'DL003'].map((AGENT_CODE) => ({ AGENT_CODE }));
    const ofRm =
      CURRENT_STAGE === 'LEAD_CREATION' ? Array.from({ length: 6 }, () => ({ CREATED_BY: 'P1005' })) : [];
    const own = Array.from({ length: count }, (_, index) => ({ CREATED_BY: pick(AUTHORS, index) }));

    [...own, ...ofRm, ...others].reverse().forEach((whose, index, all) => {
      const rank = all.length - 1 - index;
      seedLead(store, {
        CURRENT_STAGE,
        CREATION_DATE: moment(-positionOf(CURRENT_STAGE) * 6 - 1 - Math.floor(rank / 3)),
        ...(!CURRENT_STAGE.startsWith('CLOSED') && {
          TARGET_SLA_DATE: day(pick([5, -2, 1, 8, 3, 12, -6], rank)),
        }),
        ...(CURRENT_STAGE === 'INSTALLATION' &&
          rank % 3 === 1 && { INSTALLATION_PHASE: 'INSTALLATION_PHASE_2' }),
        ...(rank % 11 === 4 && { IS_QUENTA: true }),
        ...whose,
      });
    });
  }
}
