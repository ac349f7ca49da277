import type { RestsOn } from '../../records/leads/place';
import type { StoredUser } from '../../session/admin-user';
import { environment } from '../../settings/environment';
import { type Held, isAbsent } from '../../values/held';
import type { Check } from '../../writes/submitter';
import type { HistoryStage, SiteDate, SiteRecord } from './site-record';

/** The whole site, sent back with one step recorded. */
export type SiteUpdateRecord = Record<string, Held>;

/** What sets one step's update apart from the others. */
export interface SiteStep {
  /** Screens compare these names letter for letter. */
  activity: string;
  /**
   * The set of members, and with it the operation. Without one: the usual thirty. "test" is for `TestUpdate`;
   * "stage-move" adds `OWNER_GROUP`, `PCODE` and `CREATED_BY`; "lost" wants `LOST_REASON` and `REMARKS` in `sets`.
   */
  form?: 'test' | 'lost' | 'stage-move' | 'dispatch' | 'workflow';
  /**
   * Whose code goes as `AGENT_CODE`: the site's own, the stored `USERID`, or the site's `OWNER`. Where that is empty, as the
   * one of "ADMIN" is, the site's own goes.
   */
  agent: 'site' | 'user' | 'owner';
  /**
   * The members that the step changes or adds. Where they are all as the person has seen them, the step confirms what is
   * stored by then.
   */
  sets?: SiteUpdateRecord;
  /** What the person has seen of these members, where that isn't what the site holds. */
  shown?: SiteUpdateRecord;
  /** The dates that go as "" whatever the site holds; often `BOOKING_DATES`. The others go as "" when absent. */
  blanks?: readonly SiteDate[];
  /** Members other than dates that go as "" when the site has no value for them. */
  orEmpty?: readonly (keyof SiteRecord)[];
  /** The site's whole place, unless given. Once that has changed, the step is turned down. */
  restsOn?: RestsOn;
  /** What must hold of the site's steps at a stage. The first check that fails by then is why the step is turned down. */
  gate?: readonly [stage: HistoryStage, checks: (steps: SiteRecord[], site: SiteRecord) => readonly Check[]];
  /** Asked if the site has by then what the person can't have seen, and the step would replace it. */
  question?: (site: SiteRecord) => string | undefined;
  /**
   * Lets others know, which nobody waits for. It gets the site as the step has left it, also when that turns out only after
   * the step has failed, wherever the person is by then.
   */
  tell?: (site: SiteRecord) => unknown;
  /** As "texts" a member that the site lacks goes as "", and null as "null". As "held" it is left out, and numbers stay numbers. */
  values: 'texts' | 'held';
}

/** What is asked before somebody confirms what a screen doesn't show yet. */
export const confirmationOf = (changed: Held[]) =>
  changed.length
    ? `This has been changed to "${changed.join(', ')}" meanwhile. Do you want to confirm that?`
    : undefined;

export const BOOKING_DATES = ['BOOK_KITCHEN_DATE', 'TECH_SITE_CHECK_DATE'] as const;

/** The step that most screens take. It blanks the dates of the booking. */
export const plainStep = (activity: string, sets: SiteUpdateRecord): SiteStep => ({
  activity,
  agent: 'user',
  blanks: BOOKING_DATES,
  values: 'texts',
  sets,
});

type Sender = Pick<StoredUser, 'PCode' | 'USERID'>;
type Member = Exclude<keyof SiteRecord, 'SUPERVISIOR_VISIT_DONE'>;

function members(site: SiteRecord, names: readonly Member[], read: (value: Held) => Held): SiteUpdateRecord {
  return Object.fromEntries(names.map((name) => [name, read(site[name])]));
}

const copied = (site: SiteRecord, ...names: Member[]) => members(site, names, (value) => value);
const dated = (site: SiteRecord, ...names: Member[]) => members(site, names, dateOrEmpty);
/** Unlike a date, the text "null" goes back as it came. */
const filled = (site: SiteRecord, ...names: Member[]) => members(site, names, (value) => value || '');
const dateOrEmpty = (value: Held) => (isAbsent(value) ? '' : value);

// prettier-ignore
const common = (site: SiteRecord) => ({
  ...copied(site, 'SITE_ID', 'CUST_ID', 'PROJECT_TYPE', 'SITE_TYPE', 'CURRENT_STAGE', 'OWNER', 'CRM_LEAD_NUMBER'),
  ...copied(site, 'TOTAL_SITE_VALUE', 'MONEY_RECEIVED', 'CREATION_DATE', 'STATUS'),
  ...dated(site, 'SCHEDULED_DATE', 'FOLLOWUP_DATE', 'UPDATION_DATE', 'BOOK_KITCHEN_DATE', 'KITCHEN_READY_DATE'),
  LOST_REASON: '',
});

const withoutQuotation = (site: SiteRecord) => ({
  ...common(site),
  ...copied(site, 'ADVANCE_AMOUNT_RECEIVED', 'SQ_NAME', 'FINISH_TYPE', 'FINISH_TYPE_OTHER'),
  ...dated(site, 'TECH_SITE_CHECK_DATE', 'EXPECTED_CLOSURE_DATE'),
});

const canonical = (site: SiteRecord) => ({
  ...withoutQuotation(site),
  ...copied(site, 'BOOKING_AMOUNT', 'INSTALLATION_AMOUNT'),
});

const FORMS: Record<NonNullable<SiteStep['form']>, (site: SiteRecord, user: Sender) => SiteUpdateRecord> = {
  test: (site) => ({ ...withoutQuotation(site), OWNER_GROUP: site.OWNER_GROUP }),

  lost: (site) => ({
    ...canonical(site),
    ...copied(site, 'UPDATION_DATE'),
    ...filled(site, 'ADVANCE_AMOUNT_RECEIVED', 'BOOK_KITCHEN_DATE'),
    SCHEDULED_DATE: dateOrEmpty(site.SCHEDULED_DATE_FORMATED),
    EXPECTED_CLOSURE_DATE: dateOrEmpty(site.EXPECTED_CLOSURE_DATE_FORMATTED),
    TECH_SITE_CHECK_DATE: '',
    STATUS: 'LOST',
    REMARKS: '',
  }),

  'stage-move': (site, { PCode }) => ({
    ...canonical(site),
    ...filled(site, 'CREATED_BY'),
    OWNER_GROUP: 'DESIGNER',
    PCODE: PCode,
  }),

  dispatch: (site, { PCode }) => ({
    ...common(site),
    ...copied(site, 'ADVANCE_AMOUNT_RECEIVED', 'UPDATION_DATE', 'TECH_SITE_CHECK_DATE', 'SQ_NAME'),
    ...filled(site, 'SCHEDULED_DATE', 'FOLLOWUP_DATE', 'CONFIRMED_READY_DATE', 'PO_NUMBER', 'SO_NUMBER'),
    ...filled(site, 'INVOICE_NUMBER', 'INVOICE_DATE', 'DISPATCH_DATE', 'DOCKET_NUMBER', 'COURIER_NAME'),
    ...filled(site, 'PACKING_LIST', 'SQ_ID', 'CREATED_BY', 'DC_DELIVERY_DATE', 'DC_VALIDATION_REQUIREMENTS'),
    ...filled(site, 'BOOK_KITCHEN_DATE', 'IBNUMBER', 'BUDGET'),
    KITCHEN_READY_DATE: '',
    OWNER_GROUP: 'DESIGNER',
    PENDING_AMOUNT_FLAG: 'TRUE',
    PCODE: PCode,
    REMARKS: '',
  }),

  workflow: (site) => ({
    ...common(site),
    ...copied(site, 'OWNER_GROUP', 'DC_VALIDATION_REQUIREMENTS'),
    ...dated(site, 'DC_DELIVERY_DATE'),
    BOOK_KITCHEN_DATE: '',
  }),
};

/** The body of a step's update. Screens send it through `Sites.update`. */
export function siteUpdate(site: SiteRecord, user: Sender, step: SiteStep): SiteUpdateRecord {
  const { form, blanks = [], orEmpty = [] } = step;
  const record = Object.entries<Held>({
    APP_ID: environment.APP_NAME,
    APP_VERSION: environment.APP_VERSION,
    ...(form ? FORMS[form](site, user) : canonical(site)),
    ...filled(site, ...(orEmpty as Member[])),
    ...members(site, blanks, () => ''),
    AGENT_CODE: { site: '', user: user.USERID, owner: site.OWNER }[step.agent] || site.AGENT_CODE,
    LAST_UPDATE_ACTIVITY: step.activity,
    LAST_UPDATED_BY: user.PCode,
    ...step.sets,
  });
  return Object.fromEntries(
    step.values === 'texts'
      ? record.map(([member, value]) => [member, value === undefined ? '' : String(value)])
      : record.filter(([, value]) => value !== undefined),
  );
}
