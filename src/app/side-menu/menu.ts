import type { AreaName, ScreenName } from '@services/navigation/navigation';
import type { Counter, RoleAccessData } from '@services/session/authorization';

export interface MenuItem {
  title: string;
  component: AreaName;
  /** What a row of the area opens, and so is fetched early. */
  detail?: ScreenName;
  counter?: Counter;
  /** The key of the role access that grants the entry, and the exact word it must hold. */
  access?: [key: string, word: 'All' | 'ALL'];
  hiddenFrom?: string[];
  browserOnly?: boolean;
}

// prettier-ignore
export const MENU: MenuItem[] = [
  { title: 'Dashboard', component: 'DashboardPage', detail: 'DashboardLeadListPage', hiddenFrom: ['ZOREZ_DESIGNER', 'RM', 'ZOREZ_CVT'] },
  { title: 'My Designs', component: 'MyDesignsPage', access: ['PELTA', 'ALL'] },
  { title: 'Leads List', component: 'CvtLeadsListPage', detail: 'LeadDesignsPage', access: ['CVT_LEADS_LIST', 'ALL'], counter: 'leadCount' },
  { title: 'Lead Capture', component: 'LeadCaptureListPage', detail: 'LeadCaptureDetailPage', access: ['LEAD_CAPTURE', 'All'], counter: 'leadCount' },
  { title: 'Site Visit', component: 'SiteVisitListPage', detail: 'SiteVisitDetailPage', access: ['SITE_VISIT', 'All'], counter: 'siteVisitCount' },
  { title: 'Design', component: 'DesignListPage', detail: 'DesignDetailPage', access: ['DESIGN', 'All'], counter: 'designCount' },
  { title: 'Book Kitchen', component: 'KitchenBookingListPage', detail: 'KitchenBookingDetailPage', access: ['BOOK_KITCHEN', 'All'], counter: 'bookKitchenCount' },
  { title: 'D&O Approval', component: 'DnoApprovalListPage', detail: 'DnoApprovalDetailPage', access: ['DNO_APPROVAL', 'All'], counter: 'dnoCount' },
  { title: 'Ho Tech Check', component: 'HoTechCheckListPage', detail: 'HoTechCheckDetailPage', access: ['HO_TECH_CHECK', 'ALL'], counter: 'hoTechCheckCount' },
  { title: 'Order Logging', component: 'OrderLoggingListPage', detail: 'OrderLoggingDetailPage', access: ['ORDER_LOGGING', 'All'], counter: 'orderLoggingCount' },
  { title: 'Manufacturing', component: 'ManufacturingListPage', detail: 'ManufacturingDetailPage', access: ['MANUFACTURE', 'All'], counter: 'manufacturingCount' },
  { title: 'Dispatch', component: 'DispatchListPage', detail: 'DispatchDetailPage', access: ['DISPATCH', 'All'], counter: 'dispatchCount' },
  { title: 'Installation Phase 1', component: 'InstallationPhaseOneListPage', detail: 'InstallationStageDetailPage', access: ['INSTALLATION_PHASE_1', 'All'], counter: 'installationOneCount' },
  { title: 'Installation Phase 2', component: 'InstallationPhaseTwoListPage', detail: 'InstallationStageDetailPage', access: ['INSTALLATION_PHASE_2', 'All'], counter: 'installationTwoCount' },
  { title: 'Site Closure', component: 'SiteClosureListPage', detail: 'SiteClosureDetailPage', access: ['CLOSURE', 'All'], counter: 'siteClosureCount' },
  { title: 'My Planner', component: 'MyPlannerWeekPage', detail: 'VisitPlanPage', access: ['MY_PLANNER', 'All'] },
  { title: 'My Carpenter', component: 'MyCarpentersPage', access: ['MY_CARPENTER', 'All'] },
  { title: 'My Favourites', component: 'MyFavouritesPage', access: ['MY_FAVOURITES', 'All'], counter: 'myFavoritesCount' },
  { title: 'Service', component: 'ServiceListPage', detail: 'ServiceDetailPage', access: ['SERVICE', 'All'], counter: 'servicesCount' },
  { title: 'Add Cross Lead', component: 'CrossLeadPage', access: ['ADD_CROSS', 'All'] },
  { title: 'Reports', component: 'ReportsPage', access: ['REPORTS', 'ALL'], browserOnly: true },
];

/** The administrator build's: the stages in the order of the work, then what belongs to none of them. */
export const ADMIN_MENU: MenuItem[] = [
  { title: 'Lead Capture', component: 'LeadcapturePage' },
  { title: 'Site Visit', component: 'SiteVisitSitesPage' },
  { title: 'Design', component: 'DesignPage' },
  { title: 'Book Kitchen', component: 'BookkitchenPage' },
  { title: 'D&O Approval', component: 'DnoSitesPage' },
  { title: 'Order Logging', component: 'OlSitesPage' },
  { title: 'Manufacturing', component: 'ManufacturePage' },
  { title: 'Dispatch', component: 'DispatchPage' },
  { title: 'Installations', component: 'InstallationPage' },
  { title: 'Site Closure', component: 'SiteclosurePage' },
  { title: 'Services And Complaints', component: 'ServicesPage' },
  { title: 'Misc Ordering', component: 'MiscorderingPage' },
  { title: 'My Sites', component: 'SiteSearchPage' },
  { title: 'My Carpenter', component: 'MainCarpenterPage' },
  { title: 'Notifications', component: 'NotificationPage' },
];

/** While one of these shows, the menu can't be drawn out. */
export const WITHOUT_MENU: readonly (ScreenName | undefined)[] = [
  'LoginPage',
  'PaymentCollectionMenuPage',
  'CustomerToDealerPaymentPage',
  'DealerPaymentPage',
  'DispatchtrackorderPage',
  'SiteworkdetailPage',
];

export function getMenuList(
  designation: string,
  roleAccess: RoleAccessData,
  isInstalled: boolean,
): MenuItem[] {
  return MENU.filter(
    ({ access, hiddenFrom, browserOnly }) =>
      (!access || roleAccess[access[0]] === access[1]) &&
      !hiddenFrom?.includes(designation) &&
      !(browserOnly && isInstalled),
  );
}
