export interface DealerEntry {
  DEALER_CODE: string;
  DEALER_NAME?: string;
}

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
type CounterField = (typeof COUNTER_FIELDS)[Counter];

interface Person {
  FIRST_NAME: string;
  LAST_NAME: string;
  EMAIL: string;
  DESIGNATION: string;
  /** The dealer that the user works for now. */
  DEALER_CODE: string;
  USERNAME: string;
  DEALER_DATA: DealerEntry[];
}

export interface AuthorizationData extends Person, Partial<Record<CounterField, number>> {
  OFFICIAL_MOBILE: string;
}

export interface SignInData extends Person {
  ISDNO: boolean;
  ISADMIN: boolean;
}

/** One key for each area of the side menu. */
export type RoleAccessData = Partial<Record<string, string>>;

export interface DealerListReply {
  DEALERS?: { VALUE: string }[];
}

/** What a push message says about its lead. */
export interface PushPayload {
  CURRENT_STAGE: string;
  SITE_ID: string;
  AGENT_CODE: string;
  NOTIFICATION_ID: string;
}
