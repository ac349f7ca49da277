import type { LeadInfo } from '../../src/services/records/leads/lead.ts';
import { Refusal } from '../area.ts';
import { day, moment } from '../dates.ts';
import { factoryFields } from './factory.ts';
import type { Store } from './store.ts';
import { isDesigner, nameOf, type User } from './users.ts';

interface LeadFilter {
  /** "All" and the empty text mean all of the user's dealers. */
  dealerCode?: string;
  /** The two installation phases count as stages. */
  stage?: string;
  /** Only the user's own leads, if the user is a designer. For all others it makes no difference. */
  mine?: boolean;
  /** "OVERDUE" or "NEXT_3_DAYS", in either case. */
  target?: string;
  text?: string;
}

const SEARCHED = ['CUSTOMER_NAME', 'SITE_ID', 'MOBILE_NUMBER_PRIMARY', 'SQ_NAME', 'CRM_LEAD_NUMBER'] as const;

/** The one place that says which leads a user sees. So counters, lists, searches and dashboards agree. */
export function selectLeads(store: Store, user: User, filter: LeadFilter): LeadInfo[] {
  const { dealerCode, stage, mine } = filter;
  const dealers = !dealerCode || dealerCode === 'All' ? user.dealers : dealerCode.split(',');
  const target = filter.target?.toUpperCase();
  const text = filter.text?.toLowerCase();
  const [today, inThreeDays] = [day(), day(3)];
  const isSoon = (date = '') => date >= today && date <= inThreeDays;

  return store.leads
    .filter((lead) => lead.STATUS !== 'LOST' && dealers.includes(lead.AGENT_CODE))
    .filter((lead) => !stage || stage === lead.CURRENT_STAGE || stage === phaseOf(lead))
    .filter((lead) => !mine || !isDesigner(user) || lead.LAST_UPDATED_BY_DESIGNER === user.USERNAME)
    .filter((lead) => !text || SEARCHED.some((field) => lead[field]?.toLowerCase().includes(text)))
    .filter((lead) => target !== 'OVERDUE' || isOverdue(lead, today))
    .filter((lead) => target !== 'NEXT_3_DAYS' || isSoon(lead.TARGET_SLA_DATE))
    .map((lead) => asSeenBy(store, user, lead, today));
}

function phaseOf({ CURRENT_STAGE, INSTALLATION_PHASE }: LeadInfo): string | undefined {
  if (CURRENT_STAGE !== 'INSTALLATION') return undefined;
  return INSTALLATION_PHASE === 'INSTALLATION_PHASE_2' ? INSTALLATION_PHASE : 'INSTALLATION_PHASE_1';
}

const isOverdue = (lead: LeadInfo, today: string) => !!lead.TARGET_SLA_DATE && lead.TARGET_SLA_DATE < today;

/** The lead with the fields that depend on the day, on who asks and on its queries. */
export function asSeenBy(store: Store, user: User, lead: LeadInfo, today = day()): LeadInfo {
  const isFavourite = store.favourites.some(
    ({ userId, siteId }) => userId === user.USERNAME && siteId === lead.SITE_ID,
  );
  const newQueries = store.comments.filter(
    ({ COMMENT_DETAILS: comment }) =>
      comment?.QUERY_STATUS === 'New' &&
      String(comment.BLOCK_ID) === lead.SITE_ID &&
      comment.COMMENTED_BY_USER !== nameOf(user),
  );
  return {
    // The brand's own system logs its orders, so no screen sets this flag.
    ...(lead.SOURCE_OF_LEAD === 'ZOREZ' && { LOG_ZOREZ_ORDER_FLAG: 1 }),
    ...lead,
    SLA_OVERDUE: isOverdue(lead, today) ? 'YES' : 'NO',
    MY_FAVOURITES: Number(isFavourite),
    NEW_QUERIES: newQueries.length,
  };
}

/** Finds a lead by its id, which some requests send as a number. */
export function findLead(store: Store, siteId: string | number | undefined): LeadInfo | undefined {
  return store.leads.find((lead) => lead.SITE_ID === String(siteId));
}

export function nextSiteId(store: Store): string {
  return String(240001 + store.leads.length);
}

/** Puts a new lead at the top of its list, with its first history row and, if unknown, its customer. */
export function addLead(store: Store, lead: LeadInfo): LeadInfo {
  lead.SENT_TO_PLANNING_TEAM ??= false;
  store.leads.unshift(lead);
  store.history.push({ ...lead });
  if (!store.customers.has(lead.CUST_ID)) {
    const {
      CUSTOMER_NAME,
      BILLING_NAME,
      EMAIL,
      ADDRESS,
      BILLING_ADDRESS,
      CUSTOMER_AGE,
      CUSTOMER_OCCUPATION,
    } = lead;
    store.customers.set(lead.CUST_ID, {
      CUSTOMER_NAME,
      BILLING_NAME,
      EMAIL,
      ADDRESS,
      BILLING_ADDRESS,
      CUSTOMER_AGE,
      CUSTOMER_OCCUPATION,
      MOBILE_NUMBER_PRIMARY: lead.CUST_ID,
      MOBILE_NUMBER_SECONDARY: '',
    });
  }
  return lead;
}

/** Fields that are read back under another name than they are sent with. */
const READ_BACK_AS: Record<string, keyof LeadInfo> = {
  CUST_STORE_VISIT_DATE: 'CUSTOMER_STORE_VISIT_DATE_FORMATED',
  CUST_CALLING_DATE: 'CUSTOMER_CALLING_DATE_FORMATED',
  SCHEDULED_DATE: 'SCHEDULED_DATE_FORMATED',
  FOLLOWUP_DATE: 'FOLLOWUP_DATE_FORMATED',
  ISM_DATE: 'ISM_DATE_FORMATED',
  KITCHEN_READY_DATE: 'KITCHEN_READY_DATE_FORMATED',
  DISPATCH_DATE: 'DISPATCH_DATE_FORMATED',
  EXPECTED_CLOSURE_DATE: 'EXPECTED_CLOSURE_DATE_FORMATTED',
  TARGET_SLA_REMARKS: 'TARGET_SLA_REASON',
};

const DAYS_FOR_A_STAGE = 5;

/**
 * The one place that changes a lead. Members that aren't given stay as they are. An update that names its
 * activity also adds a row to the history.
 */
export function changeLead(
  store: Store,
  user: User,
  siteId: string | number | undefined,
  changes: Partial<LeadInfo> | Record<string, unknown>,
): LeadInfo {
  const lead = findLead(store, siteId);
  if (!lead) throw new Refusal('No such site exist');
  const { SITE_ID, CREATION_DATE, TECH_SITE_CHECK_DATE, CURRENT_STAGE: stageBefore } = lead;

  const UPDATION_DATE = store.lacks.has('stamps') ? undefined : moment();
  Object.assign(lead, changes, { SITE_ID, CREATION_DATE, UPDATION_DATE });
  // A designer's save sends this date empty, which must not undo the supervisor's confirmation.
  if (TECH_SITE_CHECK_DATE) lead.TECH_SITE_CHECK_DATE ||= TECH_SITE_CHECK_DATE;
  for (const [sent, value] of Object.entries(changes)) {
    const readBack = READ_BACK_AS[sent];
    if (readBack) Object.assign(lead, { [readBack]: value });
  }
  // A booking sends its time as fourteen digits, of which only the day is stored.
  lead.BOOK_KITCHEN_DATE &&= lead.BOOK_KITCHEN_DATE.replace(/^(\d{4})(\d\d)(\d\d)\d{6}$/, '$1-$2-$3');
  if (lead.CURRENT_STAGE !== stageBefore) {
    lead.TARGET_SLA_DATE = lead.CURRENT_STAGE.startsWith('CLOSED') ? '' : day(DAYS_FOR_A_STAGE);
    const news = Object.entries(factoryFields(lead)).filter(([field]) => !Reflect.get(lead, field));
    Object.assign(lead, Object.fromEntries(news));
  }
  if (changes.LAST_UPDATE_ACTIVITY) {
    if (isDesigner(user)) {
      lead.LAST_UPDATED_BY_DESIGNER = user.USERNAME;
      lead.LAST_UPDATED_BY_DESIGNER_DESIGNATION = user.DESIGNATION;
    }
    if (!store.lacks.has('history')) store.history.push({ ...lead });
  }
  return lead;
}
