import type { RestsOn } from '../../records/leads/place';
import type { StoredUser } from '../../session/admin-user';
import { environment } from '../../settings/environment';
import { type Held, isAbsent } from '../../values/held';
import type { Check } from '../../writes/submitter';
import type { HistoryStage, SiteDate, SiteRecord } from './site-record';

/** The body of an update: the whole site, and the step that it records. */
export type SiteUpdateRecord = Record<string, Held>;

/** A step on a site, and how its update differs from others. */
export interface SiteStep {
  /** The step's name in the site's history. Screens look for exactly this text. */
  activity: string;
  /**
   * Which members are sent, and with which operation. Without this, the usual thirty are sent. "test" is
   * for `TestUpdate`; "stage-move" adds `OWNER_GROUP`, `PCODE` and `CREATED_BY`; "lost" needs `LOST_REASON`
   * and `REMARKS` in `sets`.
   */
  body?: 'test' | 'lost' | 'stage-move' | 'dispatch' | 'workflow';
  /**
   * Whose code is sent as `AGENT_CODE`: the site's own, the user's `USERID`, or the site's `OWNER`. If that
   * is empty, as the `USERID` of "ADMIN" is, the site's own is sent.
   */
  agent: 'site' | 'user' | 'owner';
  /**
   * The members that the step changes or adds. If the user has changed none of them, the step confirms what
   * is stored at that moment.
   */
  sets?: SiteUpdateRecord;
  /** What the screen has shown of the members in `sets`, where that differs from the site. */
  shown?: SiteUpdateRecord;
  /**
   * The dates that are sent as "" whatever the site has, often `BOOKING_DATES`. Other dates are sent as ""
   * only if the site has none.
   */
  blanks?: readonly SiteDate[];
  /** Members that are sent as "" if the site has no value for them. A text "null" is sent back unchanged. */
  orEmpty?: readonly (keyof SiteRecord)[];
  /** What must still be as the user has seen it: the site's whole place, unless this names less. */
  restsOn?: RestsOn;
  /**
   * Checks on the site's history in one stage, made right before the step is sent. If one fails, the step is
   * turned down with its message.
   */
  gate?: readonly [stage: HistoryStage, checks: (steps: SiteRecord[], site: SiteRecord) => readonly Check[]];
  /** Gives a question if the step would replace what a colleague has stored unseen by the user. */
  question?: (site: SiteRecord) => string | undefined;
  /**
   * Tells others of the step once it is stored, while the user goes on. It gets the site as the step has left
   * it. It also runs if a step that seemed to have failed turns out to be stored.
   */
  tell?: (site: SiteRecord) => unknown;
  /**
   * "texts" sends all values as texts, with "" for a member that the site lacks, and "null" for null. "held"
   * leaves out what the site lacks, and keeps numbers as numbers.
   */
  values: 'texts' | 'held';
}

/** Asks before the user confirms what a colleague has changed and the screen doesn't show yet. */
export const confirmationOf = (changed: Held[]) =>
  changed.length
    ? `This has been changed to "${changed.join(', ')}" meanwhile. Do you want to confirm that?`
    : undefined;

export const BOOKING_DATES = ['BOOK_KITCHEN_DATE', 'TECH_SITE_CHECK_DATE'] as const;

/** The step that most screens send. It empties the two dates of the booking. */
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
/** Unlike `dated`, this sends a text "null" back unchanged. */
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

const BODIES: Record<NonNullable<SiteStep['body']>, (site: SiteRecord, user: Sender) => SiteUpdateRecord> = {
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
  const { body, blanks = [], orEmpty = [] } = step;
  const record = Object.entries<Held>({
    APP_ID: environment.APP_NAME,
    APP_VERSION: environment.APP_VERSION,
    ...(body ? BODIES[body](site, user) : canonical(site)),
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
