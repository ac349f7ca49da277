import type { IconName } from '@components/ui/icon/icons';
import type { AreaName } from '@services/navigation/navigation';
import { byName, id, type Kind, list, optional, record, type ValueOf } from '@services/requests/reader';
import { BRAND_DESIGNERS, DNO_USERS, isOneOf, SUPERVISORS } from '@services/session/designations';
import { type Category, CATEGORY_LABELS } from '../categories';
import { designerGoal, dnoGoal, goal, type GoalLines, supervisorKpi } from './goals';

type GoalGroup = 'YTD_Goals_Count' | 'your_KPIs';
type CounterGroup = Exclude<keyof DashboardData, GoalGroup>;

const counters = optional(byName(id));

const COUNTERS = {
  ongoingSite_Count: counters,
  orderLogin_Pending_Count: counters,
  take_Action: counters,
  site_in_Stages_Count: counters,
  site_in_Stages: counters,
};

const groups = record({
  ...COUNTERS,
  YTD_Goals_Count: optional(list(goal)),
  your_KPIs: optional(list(goal)),
});

export type DashboardData = ValueOf<typeof groups>;

/** Reads the replies of the three dashboard operations. Each sends only some of these groups. */
export const dashboardData: Kind<DashboardData> = {
  read(value) {
    const data = groups.read(value);
    return Object.keys(COUNTERS).some((group) => data?.[group as CounterGroup]) ? data : undefined;
  },
};

interface CategoryCard {
  category: Category;
  counter: [group: CounterGroup, field: string];
  icon: IconName;
  /** Whether the leads of this category are late, so that their number is shown as a warning. */
  isLate?: boolean;
}

export type Tile = { label: string; counter: string } & ({ list: AreaName } | { category: Category });

/** What the dashboard of a designation shows, and where it reads that. */
export interface CardSet {
  endpoint: 'getDashboard' | 'getSupervisoreDashboard' | 'getDnoDashboard';
  categories: { heading: string; cards: CategoryCard[] };
  goals: { heading: string; group: GoalGroup; lines: GoalLines };
  stages?: { group: CounterGroup; tiles: Tile[] };
}

const categoryTile = (category: Category, counter: string): Tile => ({
  label: CATEGORY_LABELS[category],
  counter,
  category,
});

const SALES_TILES: Tile[] = [
  { label: 'Lead Capture', counter: 'Lead_Capture_Count', list: 'LeadCaptureListPage' },
  { label: 'Site Visit', counter: 'Site_Visit_Count', list: 'SiteVisitListPage' },
  { label: 'Design', counter: 'Design_Count', list: 'DesignListPage' },
  { label: 'Book Kitchen', counter: 'Booked_Kitchen_Count', list: 'KitchenBookingListPage' },
  { label: 'Ho Tech Check', counter: 'Ho_Tech_Count', list: 'HoTechCheckListPage' },
  { label: 'Order Logging', counter: 'Order_Logging_Count', list: 'OrderLoggingListPage' },
];

const SITE_WORK_TILES: Tile[] = [
  { label: 'Manufacturing', counter: 'Manufacturing', list: 'ManufacturingListPage' },
  { label: 'Dispatched', counter: 'Dispatched', list: 'DispatchListPage' },
  { label: 'Installation Phase 1', counter: 'Installation_Phase_1', list: 'InstallationPhaseOneListPage' },
  { label: 'Installation Phase 2', counter: 'Installation_Phase_2', list: 'InstallationPhaseTwoListPage' },
  categoryTile('MISCELLANEOUS', 'Miscellaneuos'),
  categoryTile('HANDED_OVER_JCF_PENDING', 'Handed_Over_JCF_Pending'),
  { label: 'Site Closure', counter: 'Site_Closure', list: 'SiteClosureListPage' },
];

// prettier-ignore
const DESIGNER_SET: CardSet = {
  endpoint: 'getDashboard',
  categories: {
    heading: 'Ongoing Sites',
    cards: [
      { category: 'hot', counter: ['ongoingSite_Count', 'Hot_Count'], icon: 'hotLead' },
      { category: 'hota', counter: ['ongoingSite_Count', 'Hot_A_Count'], icon: 'closingLead' },
      { category: 'warm', counter: ['ongoingSite_Count', 'Warm_Count'], icon: 'warmLead' },
      { category: 'cold', counter: ['ongoingSite_Count', 'Cold_Count'], icon: 'coldLead' },
      { category: 'ol_pending', counter: ['orderLogin_Pending_Count', 'OL_Pending_count'], icon: 'overdue', isLate: true },
    ],
  },
  goals: { heading: 'Goals', group: 'YTD_Goals_Count', lines: designerGoal },
  stages: { group: 'site_in_Stages_Count', tiles: SALES_TILES },
};

// prettier-ignore
const SUPERVISOR_SET: CardSet = {
  endpoint: 'getSupervisoreDashboard',
  categories: {
    heading: 'Take Action',
    cards: [
      { category: 'UNPLANNED_SITE', counter: ['take_Action', 'unplanned_site'], icon: 'location' },
      { category: 'SITE_CROSSED_30DAYS', counter: ['take_Action', 'no_of_site_crossed_30days'], icon: 'time', isLate: true },
      { category: 'NEXT_3DAYS_CARPENTER_VISIT', counter: ['take_Action', 'next_3days_planned_carpenter_assigned'], icon: 'calendar' },
      { category: 'SITE_CLOSURE_10DAYS', counter: ['take_Action', 'closure_pending'], icon: 'documents', isLate: true },
    ],
  },
  goals: { heading: "Your KPI's", group: 'your_KPIs', lines: supervisorKpi },
  stages: {
    group: 'site_in_Stages',
    tiles: [
      { label: 'RORI - Book Kitchen Stage', counter: 'Booked_Kitchen', list: 'KitchenBookingListPage' },
      ...SITE_WORK_TILES,
    ],
  },
};

// prettier-ignore
const DNO_SET: CardSet = {
  endpoint: 'getDnoDashboard',
  categories: {
    heading: 'Ongoing Sites',
    cards: [
      { category: 'ol_pending', counter: ['ongoingSite_Count', 'OL_Pending_count'], icon: 'overdue', isLate: true },
      { category: 'SITE_CROSSED_30DAYS', counter: ['ongoingSite_Count', 'no_of_site_crossed_30days'], icon: 'time', isLate: true },
      { category: 'SITE_CLOSURE_10DAYS', counter: ['ongoingSite_Count', 'closure_pending'], icon: 'documents', isLate: true },
    ],
  },
  goals: { heading: 'Goals', group: 'YTD_Goals_Count', lines: dnoGoal },
  stages: { group: 'site_in_Stages_Count', tiles: [...SALES_TILES, ...SITE_WORK_TILES] },
};

export function cardSetOf(designation: string): CardSet | undefined {
  if (designation === 'DESIGNER') return DESIGNER_SET;
  if (isOneOf(designation, BRAND_DESIGNERS)) return { ...DESIGNER_SET, stages: undefined };
  if (isOneOf(designation, SUPERVISORS)) return SUPERVISOR_SET;
  return isOneOf(designation, DNO_USERS) ? DNO_SET : undefined;
}
