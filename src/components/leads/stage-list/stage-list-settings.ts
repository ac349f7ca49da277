import type { Navigation, ScreenName, ScreenTaking } from '@services/navigation/navigation';
import type { LeadInfo, LeadNavParams, Stage } from '@services/records/leads/lead';
import { ADMINS, DESIGNERS, DNO_USERS, SUPERVISORS } from '@services/session/designations';
import { FINISH_TYPE, type ListField, SOURCE_OF_LEAD } from '../lead-list/lead-fields';

/** Who gets something: the listed designations, everybody, or all but the listed ones. */
export type Audience = readonly string[] | 'everybody' | { except: readonly string[] };

/** Some icons have one audience on the phone's cards and another in the browser's table. */
export type IconAudience = Audience | { card: Audience; table: Audience };

/** The screen that a row opens; it is downloaded while the list is read. */
type Opening =
  | { detail: ScreenTaking<LeadNavParams>; open?: undefined }
  | { detail: ScreenName; open(navigation: Navigation, row: LeadInfo, designation: string): unknown };

/**
 * What a list offers. Members that end in `For` are audiences: one that is left out is nobody, unless its comment says
 * otherwise.
 */
export interface StageListFeatures {
  /** The list's endpoint, where it isn't `getAllSite`. */
  endpoint?: 'getAllLeads' | 'getAllCVTLeads';
  withoutTabs?: boolean;

  /** Who gets the search bar with the "My Leads" switch, and who gets it without. */
  switchFor?: Audience;
  searchFor?: Audience;
  /** Looks through the rows that are loaded instead of asking the service. */
  searchesLocally?: boolean;

  /** Everybody, if left out. */
  rowsFor?: Audience;
  /** What this list shows of a lead besides what all lists do, on cards and in the table. */
  fields?: readonly (ListField & { seenBy?: Audience })[];
  showsCreatedOn?: boolean;
  fastTrackTag?: string;
  /** The owner groups whose leads are white; the others wait for somebody else, and are grey. */
  whiteGroups?: readonly string[];

  /** Everybody, if left out. */
  iconLineFor?: Audience;
  /** Everybody, if left out. */
  chatFor?: Audience;
  heartFor?: IconAudience;
  lostFor?: IconAudience;
  /** RM users get lost reasons of their own. */
  rmLostReasons?: boolean;
  /** What the queries icon tells the query thread about where it was opened. */
  queriesFrom?: string;
  /** The same for the table's documents icon and the designs screen. */
  documentsFrom?: string;

  /** Without rows, the table's heading and the page numbers. The default is the heading alone. */
  whenEmpty?: { heading: boolean; pages: boolean };
}

/** All that sets one stage list apart from the others. */
export type StageListSettings = { title: string; stage: Stage } & Opening & StageListFeatures;

/** What most lists share up to the order, while the designer drives the lead and can still lose it. */
export const SALES_LIST = {
  switchFor: DESIGNERS,
  searchFor: [...SUPERVISORS, ...DNO_USERS, ...ADMINS],
  fields: [SOURCE_OF_LEAD],
  lostFor: { except: DNO_USERS },
} satisfies StageListFeatures;

/** What the lists share from dispatch on, where the supervisor has taken over. */
export const SITE_WORK_LIST = {
  searchFor: 'everybody',
  fields: [FINISH_TYPE],
  fastTrackTag: '(Qnt)',
  heartFor: { card: { except: [...DNO_USERS, ...ADMINS] }, table: SUPERVISORS },
} satisfies StageListFeatures;
