import {
  byName,
  each,
  list,
  needed,
  number,
  optional,
  record,
  type RecordOf,
  text,
  type ValueOf,
} from '../requests/reader.ts';

const dealer = record({ DEALER_CODE: needed(text), DEALER_NAME: optional(text) });

type DealerEntry = ValueOf<typeof dealer>;

export function dealerText({ DEALER_CODE, DEALER_NAME }: DealerEntry): string {
  return DEALER_NAME ? `${DEALER_CODE} - ${DEALER_NAME}` : DEALER_CODE;
}

/** Each counter of the side menu, and the field of the authorization reply that fills it. */
export const COUNTER_FIELDS = {
  leadCount: 'LEAD_CREATION',
  siteVisitCount: 'SITE_VISIT',
  designCount: 'DESIGN',
  bookKitchenCount: 'BOOK_KITCHEN',
  dnoCount: 'DNO_APPROVAL',
  hoTechCheckCount: 'HO_TECH_CHECK',
  orderLoggingCount: 'ORDER_LOGGING',
  manufacturingCount: 'ORDER_LOG',
  dispatchCount: 'DISPATCH',
  installationOneCount: 'INSTALLATION_PHASE_1',
  installationTwoCount: 'INSTALLATION_PHASE_2',
  siteClosureCount: 'SITE_CLOSURE',
  servicesCount: 'SERVICE',
  myFavoritesCount: 'MY_FAVOURITES',
} as const;

export type Counter = keyof typeof COUNTER_FIELDS;

const person = {
  FIRST_NAME: text,
  LAST_NAME: text,
  EMAIL: text,
  DESIGNATION: text,
  /** The dealer that the user works for now. */
  DEALER_CODE: text,
  USERNAME: needed(text),
  DEALER_DATA: list(dealer),
};

export const authorization = record({
  ...person,
  ...each(optional(number), ...Object.values(COUNTER_FIELDS)),
  OFFICIAL_MOBILE: text,
});

export type AuthorizationData = ValueOf<typeof authorization>;

export type SignInData = RecordOf<typeof person> & { ISDNO: boolean; ISADMIN: boolean };

export const roleAccess = byName(text);

/** One key for each area of the side menu. */
export type RoleAccessData = Partial<Record<string, string>>;

/** The dealers of somebody who signs in. For people of a desk, a row can lack its code. */
export const dealerList = record({ DEALERS: list(record({ VALUE: text })) });
