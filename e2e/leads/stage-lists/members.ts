import type { Stage } from '../../../src/services/records/leads/lead.ts';

/** The designations for which each list is tested. RM stands for all that a list doesn't name. */
export const DESIGNATIONS = [
  'DESIGNER',
  'ZOREZ_DESIGNER',
  'OLD_ZAZA_DESIGNER',
  'SUPERVISOR',
  'DNO',
  'ADMIN',
  'RM',
] as const;
type Designation = (typeof DESIGNATIONS)[number];

/** What a user sees of a list: its search row, extra values, and the icons of a card and a table row. */
type Sight =
  [search: 'switch' | 'plain' | 'none', extra: string | string[], card: string, table: string] | 'no rows';

interface Member {
  screen: string;
  title: string;
  stage: Stage;
  opens: string;
  path?: string;
  queriesFrom?: string;
  tag?: string;
  /** Whether leads that another group holds are grey. */
  greys?: boolean;
  sees: { others: Sight } & Partial<Record<Designation, Sight>>;
}

export const SOURCE = 'Source of Lead';
export const FINISH = 'Finish Type';
const designers = (sight: Sight) => ({ DESIGNER: sight, ZOREZ_DESIGNER: sight, OLD_ZAZA_DESIGNER: sight });

/**
 * What users see of a list in the sale. All but D&O users can move a lead to lost, and only the designations
 * in `withSwitch` have the switch "My Leads".
 */
function sales(card: string, table: string, ...withSwitch: Designation[]): Member['sees'] {
  const withoutLost = (icons: string) => icons.replace(' lost', '');
  return {
    others: ['none', SOURCE, card, table],
    SUPERVISOR: ['plain', SOURCE, card, table],
    ADMIN: ['plain', SOURCE, card, table],
    DNO: ['plain', SOURCE, withoutLost(card), withoutLost(table)],
    ...Object.fromEntries(withSwitch.map((designation) => [designation, ['switch', SOURCE, card, table]])),
  };
}

const ORDERS = sales(
  'queries call lost chat',
  'queries lost',
  'DESIGNER',
  'ZOREZ_DESIGNER',
  'OLD_ZAZA_DESIGNER',
);

const SITE_WORK: Member['sees'] = {
  others: ['plain', FINISH, 'queries call heart chat', 'queries'],
  SUPERVISOR: ['plain', FINISH, 'queries call heart chat', 'queries heart'],
  DNO: ['plain', FINISH, 'queries call chat', 'queries'],
  ADMIN: ['plain', FINISH, 'queries call chat', 'queries'],
};

// prettier-ignore
export const MEMBERS: Member[] = [
  {
    screen: 'LeadCaptureListPage', title: 'Lead Capture', stage: 'LEAD_CREATION', opens: 'LeadCaptureDetailPage',
    path: 'getleadsite_list', tag: '(QNT)',
    sees: sales('chat call lost', 'documents lost', 'DESIGNER', 'ZOREZ_DESIGNER', 'OLD_ZAZA_DESIGNER', 'RM'),
  },
  {
    screen: 'CvtLeadsListPage', title: 'Lead Capture', stage: 'LEAD_CREATION', opens: 'LeadDesignsPage',
    path: 'getcvt_leadsite_list', sees: { others: ['plain', SOURCE, 'chat call', ''] },
  },
  {
    screen: 'SiteVisitListPage', title: 'Site Visit', stage: 'SITE_VISIT', opens: 'SiteVisitDetailPage',
    sees: sales('chat call lost', 'documents lost', 'DESIGNER'),
  },
  {
    screen: 'DesignListPage', title: 'Design', stage: 'DESIGN', opens: 'DesignDetailPage', queriesFrom: 'design',
    greys: true, sees: sales('queries call lost chat', 'queries documents lost', 'DESIGNER'),
  },
  {
    screen: 'KitchenBookingListPage', title: 'Book Kitchen', stage: 'BOOK_KITCHEN', opens: 'KitchenBookingDetailPage',
    greys: true,
    sees: {
      others: ['none', '', '', ''],
      DESIGNER: ['switch', SOURCE, 'chat call lost', 'lost'],
      ZOREZ_DESIGNER: ['switch', SOURCE, 'chat call lost', 'lost'],
      SUPERVISOR: ['plain', FINISH, 'heart chat call', 'heart'],
      DNO: ['plain', SOURCE, 'chat call', ''],
      ADMIN: ['plain', SOURCE, 'chat call lost', 'lost'],
    },
  },
  {
    screen: 'HoTechCheckListPage', title: 'Ho Tech Check', stage: 'HO_TECH_CHECK', opens: 'HoTechCheckDetailPage',
    queriesFrom: 'hoTechCheck', tag: '(Qnt)', greys: true, sees: ORDERS,
  },
  {
    screen: 'DnoApprovalListPage', title: 'D&O Approval', stage: 'D&O_APPROVAL', opens: 'DnoApprovalDetailPage',
    queriesFrom: 'doapproval', tag: '(Qnt)', greys: true,
    sees: {
      others: 'no rows',
      ...designers(['switch', SOURCE, 'queries call lost chat', 'queries lost']),
      DNO: ['plain', SOURCE, 'queries call lost', 'queries lost'],
      ADMIN: ['plain', SOURCE, 'queries call lost chat', 'queries lost'],
    },
  },
  {
    screen: 'OrderLoggingListPage', title: 'Order Logging', stage: 'ORDER_LOGGING', opens: 'OrderLoggingDetailPage',
    queriesFrom: 'orderlogging', tag: '(Qnt)', greys: true, sees: ORDERS,
  },
  {
    screen: 'ManufacturingListPage', title: 'Manufacturing', stage: 'ORDER_LOG', opens: 'ManufacturingDetailPage',
    queriesFrom: 'manufacturing', tag: '(Qnt)',
    sees: {
      ...ORDERS,
      others: ['none', '', 'queries call lost chat', 'queries'],
      SUPERVISOR: ['plain', FINISH, 'queries call heart chat', 'queries heart'],
    },
  },
  {
    screen: 'DispatchListPage', title: 'Dispatch', stage: 'DISPATCH', opens: 'DispatchDetailPage',
    queriesFrom: 'dispatch', tag: '(Qnt)', sees: SITE_WORK,
  },
  {
    screen: 'InstallationPhaseOneListPage', title: 'Installation-Phase 1', stage: 'INSTALLATION_PHASE_1',
    opens: 'InstallationStageDetailPage', queriesFrom: 'installationPhase1', tag: '(Qnt)', sees: SITE_WORK,
  },
  {
    screen: 'InstallationPhaseTwoListPage', title: 'Installation-Phase 2', stage: 'INSTALLATION_PHASE_2',
    opens: 'InstallationStageDetailPage', queriesFrom: 'installationPhase2', tag: '(Qnt)', sees: SITE_WORK,
  },
  {
    screen: 'SiteClosureListPage', title: 'Site Closure', stage: 'SITE_CLOSURE', opens: 'SiteClosureDetailPage',
    queriesFrom: 'siteClosure', tag: '(QNT)', sees: SITE_WORK,
  },
  {
    screen: 'ServiceListPage', title: 'Service', stage: 'IN_SERVICE', opens: 'ServiceDetailPage',
    queriesFrom: 'service', tag: '(QNT)', sees: SITE_WORK,
  },
];
