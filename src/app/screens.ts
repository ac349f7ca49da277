import type { LeadInfo, LeadNavParams } from '@services/records/lead';
import type { VisitPlanParam } from '@services/records/visit-plan';
import { LoginPage } from './login/login.page';
import { plannedArea, plannedDesk, plannedScreen } from './placeholder/placeholder';

/**
 * Every screen, by the name under which others open it. Its parameters are its class's signal inputs.
 * No `satisfies` here: it would hide each screen's own type.
 */
// prettier-ignore
export const screens = {
  LoginPage: () => Promise.resolve(LoginPage),

  // Home.
  DashboardPage: plannedArea('Dashboard'),
  NotificationListPage: plannedScreen('Notifications'),
  MyFavouritesPage: plannedArea('Favourites'),
  LeadDefaultDetailPage: plannedScreen<LeadNavParams>('Lead'),

  // Stage lists.
  LeadCaptureListPage: () => import('../pages/field/lead-capture/lead-capture-list/lead-capture-list.page').then((m) => m.LeadCaptureListPage),
  CvtLeadsListPage: plannedArea('Lead Capture'),
  SiteVisitListPage: plannedArea('Site Visit'),
  DesignListPage: plannedArea('Design'),
  KitchenBookingListPage: plannedArea('Book Kitchen'),
  HoTechCheckListPage: plannedArea('Ho Tech Check'),
  DnoApprovalListPage: plannedArea('D&O Approval'),
  OrderLoggingListPage: plannedArea('Order Logging'),
  ManufacturingListPage: plannedArea('Manufacturing'),
  DispatchListPage: plannedArea('Dispatch'),
  InstallationPhaseOneListPage: plannedArea('Installation-Phase 1'),
  InstallationPhaseTwoListPage: plannedArea('Installation-Phase 2'),
  SiteClosureListPage: plannedArea('Site Closure'),
  ServiceListPage: plannedArea('Service'),

  // New leads.
  CreateLeadPage: plannedScreen('Create Lead'),
  CrossLeadPage: plannedArea('Add Cross Lead'),

  // Lead capture.
  LeadCaptureDetailPage: () => import('../pages/field/lead-capture/lead-capture-detail/lead-capture-detail.page').then((m) => m.LeadCaptureDetailPage),
  LeadQuotationDetailPage: plannedScreen<LeadNavParams & { sourceOfLead?: string }>('Lead Quotation'),
  SiteAddressPage: plannedScreen<LeadNavParams & { leadOwnerDesignation?: string; userId?: string }>('Complete Site Address'),
  SiteDirectionPage: plannedScreen<{ lat: string; lng: string }>('Site Direction'),

  // Site visit.
  SiteVisitDetailPage: plannedScreen<LeadNavParams>('Site Visit Detail'),

  // Planner and carpenters.
  MyPlannerWeekPage: plannedArea('My Planner'),
  VisitPlanPage: plannedScreen<{ param: VisitPlanParam }>('Plan a Visit'),
  MyCarpentersPage: plannedArea('My Carpenter'),

  // Design.
  DesignDetailPage: plannedScreen<LeadNavParams>('Design Detail'),
  LeadDesignsPage: plannedScreen<{ param: string; param1: string; param2: string }>('Designs and Documents'),
  MyDesignsPage: plannedArea('My Designs'),

  // From booking to service.
  KitchenBookingDetailPage: plannedScreen<LeadNavParams>('Book Kitchen Detail'),
  HoTechCheckDetailPage: plannedScreen<LeadNavParams>('Ho Tech Check Detail'),
  DnoApprovalDetailPage: plannedScreen<LeadNavParams>('D&O Approval Detail'),
  OrderLoggingDetailPage: plannedScreen<LeadNavParams>('Order Logging Detail'),
  ManufacturingDetailPage: plannedScreen<LeadNavParams>('Manufacturing Detail'),
  OrderDetailsViewPage: plannedScreen<LeadNavParams>('Order Details'),
  DispatchDetailPage: plannedScreen<LeadNavParams>('Dispatch Detail'),
  DispatchDetailsViewPage: plannedScreen<LeadNavParams>('Dispatch Details'),
  InstallationStageDetailPage: plannedScreen<LeadNavParams>('Installation Detail'),
  SiteClosureDetailPage: plannedScreen<LeadNavParams>('Site Closure Detail'),
  ClosureImagesPage: plannedScreen<LeadNavParams & { comingFrom?: string }>('Closure Images'),
  ClosureDocumentsPage: plannedScreen<LeadNavParams & { comingFrom?: string }>('Closure Documents'),
  ServiceDetailPage: plannedScreen<LeadNavParams>('Service Detail'),
  MiscOrderListPage: plannedScreen<LeadNavParams & { from?: string }>('Misc Orders'),

  // Queries and reports.
  LeadQueriesPage: plannedScreen<{ from: string; leadInfo: LeadInfo }>('Queries'),
  QueryWfPage: plannedScreen('Query Workflow'),
  ReportsPage: plannedArea('Reports'),

  // Desks.
  OlDeskListPage: plannedDesk('Order Logging Application'),
  MiscOrderDeskListPage: plannedDesk('Miscellaneous Orders'),
  DcDeskListPage: plannedDesk('DC Application'),
  TcDeskListPage: plannedDesk('HO TECH CHECK APPLICATION'),

  // Administrator build.
  LeadcapturePage: plannedScreen<{ param1: string; param2: string }>('Administrator Home'),
  AddCrossLeadsPage: plannedScreen('Add Cross Leads'),
};
