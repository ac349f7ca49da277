import type { Navigation, ScreenName, ScreenTaking } from '@services/navigation/navigation';
import type { LeadInfo, LeadNavParams, Stage } from '@services/records/leads/lead';
import { ADMINS, DESIGNERS, DNO_USERS, SUPERVISORS } from '@services/session/designations';
import { FINISH_TYPE, type ListField, SOURCE_OF_LEAD } from '../lead-list/lead-fields';

/** Which users get something: those with a listed designation, everybody, or all but the listed ones. */
export type Audience = readonly string[] | 'everybody' | { except: readonly string[] };

/** Some icons have one audience on the phone's cards and another in the browser's table. */
export type IconAudience = Audience | { card: Audience; table: Audience };

/** The screen that a row opens. It is fetched while the list is being read. */
type Opening =
  | { detail: ScreenTaking<LeadNavParams>; open?: undefined }
  | { detail: ScreenName; open(navigation: Navigation, row: LeadInfo, designation: string): unknown };

/**
 * What a list offers. Members that end in `For` say which users get something. If such a member is left out,
 * nobody gets it, unless its comment says otherwise.
 */
export interface StageListFeatures {
  /** The list's endpoint, where it isn't `getAllSite`. */
  endpoint?: 'getAllLeads' | 'getAllCVTLeads';
  withoutTabs?: boolean;

  /** `switchFor` gets the search bar with the "My Leads" switch, `searchFor` gets it without. */
  switchFor?: Audience;
  searchFor?: Audience;
  /** Whether a search looks through the loaded rows, instead of asking the service. */
  searchesLocally?: boolean;

  /** Who sees the rows; everybody, if left out. */
  rowsFor?: Audience;
  /** The list's own fields, for cards and table, besides those that all lists show. */
  fields?: readonly (ListField & { seenBy?: Audience })[];
  showsCreatedOn?: boolean;
  fastTrackTag?: string;
  /** The owner groups whose leads are white. All other leads wait for somebody else, and are grey. */
  whiteGroups?: readonly string[];

  /** Who gets the line of icons on the cards; everybody, if left out. */
  iconLineFor?: Audience;
  /** Who gets the chat icon; everybody, if left out. */
  chatFor?: Audience;
  heartFor?: IconAudience;
  lostFor?: IconAudience;
  /** Whether RM users choose from a list of their own when they mark a lead as lost. */
  rmLostReasons?: boolean;
  /** Adds the queries icon, and tells the screen that it opens where the user comes from. */
  queriesFrom?: string;
  /** Adds the documents icon in a browser, and tells the designs screen where the user comes from. */
  documentsFrom?: string;

  /** Whether an empty list shows the table's headings and the page numbers; by default only the headings. */
  whenEmpty?: { heading: boolean; pages: boolean };
}

/** The settings of one stage's list: everything in which it differs from the others. */
export type StageListSettings = { title: string; stage: Stage } & Opening & StageListFeatures;

/** Settings of most lists before the order, when the designer works on the lead and it can still be lost. */
export const SALES_LIST = {
  switchFor: DESIGNERS,
  searchFor: [...SUPERVISORS, ...DNO_USERS, ...ADMINS],
  fields: [SOURCE_OF_LEAD],
  lostFor: { except: DNO_USERS },
} satisfies StageListFeatures;

/** Settings of the lists from dispatch on, when the supervisor has taken over. */
export const SITE_WORK_LIST = {
  searchFor: 'everybody',
  fields: [FINISH_TYPE],
  fastTrackTag: '(Qnt)',
  heartFor: { card: { except: [...DNO_USERS, ...ADMINS] }, table: SUPERVISORS },
} satisfies StageListFeatures;
