import { LoginPage } from './login/login.page';

// prettier-ignore
export const fieldScreens = {
  // Home.
  DashboardPage: () => import('../pages/field/home/dashboard/dashboard.page').then((m) => m.DashboardPage),
  DashboardLeadListPage: () => import('../pages/field/home/dashboard-lead-list/dashboard-lead-list.page').then((m) => m.DashboardLeadListPage),
  NotificationListPage: () => import('../pages/field/home/notification-list/notification-list.page').then((m) => m.NotificationListPage),
  MyFavouritesPage: () => import('../pages/field/home/my-favourites/my-favourites.page').then((m) => m.MyFavouritesPage),
  LeadDefaultDetailPage: () => import('../pages/field/home/lead-default-detail/lead-default-detail.page').then((m) => m.LeadDefaultDetailPage),

  // Stage lists.
  LeadCaptureListPage: () => import('../pages/field/lead-capture/lead-capture-list/lead-capture-list.page').then((m) => m.LeadCaptureListPage),
  CvtLeadsListPage: () => import('../pages/field/lead-capture/cvt-leads-list/cvt-leads-list.page').then((m) => m.CvtLeadsListPage),
  SiteVisitListPage: () => import('../pages/field/site-visit/site-visit-list/site-visit-list.page').then((m) => m.SiteVisitListPage),
  DesignListPage: () => import('../pages/field/design/design-list/design-list.page').then((m) => m.DesignListPage),
  KitchenBookingListPage: () => import('../pages/field/book-kitchen/kitchen-booking-list/kitchen-booking-list.page').then((m) => m.KitchenBookingListPage),
  HoTechCheckListPage: () => import('../pages/field/book-kitchen/ho-tech-check-list/ho-tech-check-list.page').then((m) => m.HoTechCheckListPage),
  DnoApprovalListPage: () => import('../pages/field/order-approval/dno-approval-list/dno-approval-list.page').then((m) => m.DnoApprovalListPage),
  OrderLoggingListPage: () => import('../pages/field/order-approval/order-logging-list/order-logging-list.page').then((m) => m.OrderLoggingListPage),
  ManufacturingListPage: () => import('../pages/field/dispatch/manufacturing-list/manufacturing-list.page').then((m) => m.ManufacturingListPage),
  DispatchListPage: () => import('../pages/field/dispatch/dispatch-list/dispatch-list.page').then((m) => m.DispatchListPage),
  InstallationPhaseOneListPage: () => import('../pages/field/installation/installation-phase-one-list/installation-phase-one-list.page').then((m) => m.InstallationPhaseOneListPage),
  InstallationPhaseTwoListPage: () => import('../pages/field/installation/installation-phase-two-list/installation-phase-two-list.page').then((m) => m.InstallationPhaseTwoListPage),
  SiteClosureListPage: () => import('../pages/field/closure/site-closure-list/site-closure-list.page').then((m) => m.SiteClosureListPage),
  ServiceListPage: () => import('../pages/field/closure/service-list/service-list.page').then((m) => m.ServiceListPage),

  // New leads.
  CreateLeadPage: () => import('../pages/field/lead-capture/create-lead/create-lead.page').then((m) => m.CreateLeadPage),
  CrossLeadPage: () => import('../pages/field/lead-capture/cross-lead/cross-lead.page').then((m) => m.CrossLeadPage),

  // Lead capture.
  LeadCaptureDetailPage: () => import('../pages/field/lead-capture/lead-capture-detail/lead-capture-detail.page').then((m) => m.LeadCaptureDetailPage),
  LeadQuotationDetailPage: () => import('../pages/field/lead-capture/lead-quotation-detail/lead-quotation-detail.page').then((m) => m.LeadQuotationDetailPage),
  SiteAddressPage: () => import('../pages/field/lead-capture/site-address/site-address.page').then((m) => m.SiteAddressPage),
  SiteDirectionPage: () => import('../pages/field/lead-capture/site-direction/site-direction.page').then((m) => m.SiteDirectionPage),

  // Site visit.
  SiteVisitDetailPage: () => import('../pages/field/site-visit/site-visit-detail/site-visit-detail.page').then((m) => m.SiteVisitDetailPage),
  SiteVisitChargesPage: () => import('../pages/field/site-visit/site-visit-charges/site-visit-charges.page').then((m) => m.SiteVisitChargesPage),

  // Planner and carpenters.
  MyPlannerWeekPage: () => import('../pages/field/planner/my-planner-week/my-planner-week.page').then((m) => m.MyPlannerWeekPage),
  PlanSiteVisitPage: () => import('../pages/field/planner/plan-site-visit/plan-site-visit.page').then((m) => m.PlanSiteVisitPage),
  SiteCheckVisitPage: () => import('../pages/field/planner/site-check-visit/site-check-visit.page').then((m) => m.SiteCheckVisitPage),
  VisitPlanPage: () => import('../pages/field/carpenters/visit-plan/visit-plan.page').then((m) => m.VisitPlanPage),
  MyCarpentersPage: () => import('../pages/field/carpenters/my-carpenters/my-carpenters.page').then((m) => m.MyCarpentersPage),
  CreateCarpenterPage: () => import('../pages/field/carpenters/create-carpenter/create-carpenter.page').then((m) => m.CreateCarpenterPage),
  CarpenterViewPage: () => import('../pages/field/carpenters/carpenter-view/carpenter-view.page').then((m) => m.CarpenterViewPage),
  AssignCarpenterPage: () => import('../pages/field/carpenters/assign-carpenter/assign-carpenter.page').then((m) => m.AssignCarpenterPage),

  // Design.
  PlannerFramePage: () => import('../pages/field/design/planner-frame/planner-frame.page').then((m) => m.PlannerFramePage),
  AutoProposalPage: () => import('../pages/field/design/auto-proposal/auto-proposal.page').then((m) => m.AutoProposalPage),
  NeedMappingPage: () => import('../pages/field/design/need-mapping/need-mapping.page').then((m) => m.NeedMappingPage),
  DesignDetailPage: () => import('../pages/field/design/design-detail/design-detail.page').then((m) => m.DesignDetailPage),
  DcValidationPage: () => import('../pages/field/design/dc-validation/dc-validation.page').then((m) => m.DcValidationPage),
  BypassDcPage: () => import('../pages/field/design/bypass-dc/bypass-dc.page').then((m) => m.BypassDcPage),
  RmPlanningPage: () => import('../pages/field/design/rm-planning/rm-planning.page').then((m) => m.RmPlanningPage),
  AdvanceAmountPage: () => import('../pages/field/design/advance-amount/advance-amount.page').then((m) => m.AdvanceAmountPage),
  LeadDesignsPage: () => import('../pages/field/design/lead-designs/lead-designs.page').then((m) => m.LeadDesignsPage),
  MyDesignsPage: () => import('../pages/field/design/my-designs/my-designs.page').then((m) => m.MyDesignsPage),

  // From booking to service.
  KitchenBookingDetailPage: () => import('../pages/field/book-kitchen/kitchen-booking-detail/kitchen-booking-detail.page').then((m) => m.KitchenBookingDetailPage),
  SeventyPercentPaymentPage: () => import('../pages/field/book-kitchen/seventy-percent-payment/seventy-percent-payment.page').then((m) => m.SeventyPercentPaymentPage),
  HoTechCheckDetailPage: () => import('../pages/field/book-kitchen/ho-tech-check-detail/ho-tech-check-detail.page').then((m) => m.HoTechCheckDetailPage),
  ThirtyPercentPaymentPage: () => import('../pages/field/book-kitchen/thirty-percent-payment/thirty-percent-payment.page').then((m) => m.ThirtyPercentPaymentPage),
  DnoApprovalDetailPage: () => import('../pages/field/order-approval/dno-approval-detail/dno-approval-detail.page').then((m) => m.DnoApprovalDetailPage),
  OrderLoggingDetailPage: () => import('../pages/field/order-approval/order-logging-detail/order-logging-detail.page').then((m) => m.OrderLoggingDetailPage),
  ManufacturingDetailPage: () => import('../pages/field/dispatch/manufacturing-detail/manufacturing-detail.page').then((m) => m.ManufacturingDetailPage),
  OrderDetailsViewPage: () => import('../pages/field/dispatch/order-values/order-values.pages').then((m) => m.OrderDetailsViewPage),
  DispatchInstructionFormPage: () => import('../pages/field/dispatch/dispatch-instruction-form/dispatch-instruction-form.page').then((m) => m.DispatchInstructionFormPage),
  DispatchInstructionOnePage: () => import('../pages/field/dispatch/dispatch-instruction-one/dispatch-instruction-one.page').then((m) => m.DispatchInstructionOnePage),
  DispatchInstructionViewPage: () => import('../pages/field/dispatch/dispatch-instruction-view/dispatch-instruction-view.page').then((m) => m.DispatchInstructionViewPage),
  DispatchDetailPage: () => import('../pages/field/dispatch/dispatch-detail/dispatch-detail.page').then((m) => m.DispatchDetailPage),
  TakeDeliveryFormPage: () => import('../pages/field/dispatch/take-delivery-form/take-delivery-form.page').then((m) => m.TakeDeliveryFormPage),
  DispatchDetailsViewPage: () => import('../pages/field/dispatch/order-values/order-values.pages').then((m) => m.DispatchDetailsViewPage),
  InstallationStageDetailPage: () => import('../pages/field/installation/installation-stage-detail/installation-stage-detail.page').then((m) => m.InstallationStageDetailPage),
  SiteWorkDetailsPage: () => import('../pages/field/installation/site-work-details/site-work-details.page').then((m) => m.SiteWorkDetailsPage),
  SiteReadinessFormPage: () => import('../pages/field/installation/site-readiness-form/site-readiness-form.page').then((m) => m.SiteReadinessFormPage),
  JobCompletionPage: () => import('../pages/field/installation/job-completion/job-completion.page').then((m) => m.JobCompletionPage),
  InstallationJobCardPage: () => import('../pages/field/installation/installation-job-card/installation-job-card.page').then((m) => m.InstallationJobCardPage),
  QualityCheckPage: () => import('../pages/field/installation/quality-check/quality-check.page').then((m) => m.QualityCheckPage),
  SiteClosureDetailPage: () => import('../pages/field/closure/site-closure-detail/site-closure-detail.page').then((m) => m.SiteClosureDetailPage),
  ClosureImagesPage: () => import('../pages/field/closure/closure-images/closure-images.page').then((m) => m.ClosureImagesPage),
  ClosureDocumentsPage: () => import('../pages/field/closure/closure-documents/closure-documents.page').then((m) => m.ClosureDocumentsPage),
  ServiceDetailPage: () => import('../pages/field/closure/service-detail/service-detail.page').then((m) => m.ServiceDetailPage),
  CreateMiscOrderPage: () => import('../pages/field/misc-orders/create-misc-order/create-misc-order.page').then((m) => m.CreateMiscOrderPage),
  MiscOrderListPage: () => import('../pages/field/misc-orders/misc-order-list/misc-order-list.page').then((m) => m.MiscOrderListPage),
  MiscOrderDetailPage: () => import('../pages/field/misc-orders/misc-order-detail/misc-order-detail.page').then((m) => m.MiscOrderDetailPage),

  // Queries and reports.
  LeadDocumentsPage: () => import('../pages/field/documents/lead-documents/lead-documents.page').then((m) => m.LeadDocumentsPage),
  LeadQueriesPage: () => import('../pages/field/queries/lead-queries/lead-queries.page').then((m) => m.LeadQueriesPage),
  QueryWfPage: () => import('../pages/field/queries/query-wf/query-wf.page').then((m) => m.QueryWfPage),
  ReportsPage: () => import('../pages/field/reports/reports/reports.page').then((m) => m.ReportsPage),
};

// prettier-ignore
export const deskScreens = {
  OlDeskListPage: () => import('../pages/field/desks/ol-desk-list/ol-desk-list.page').then((m) => m.OlDeskListPage),
  OlOrderDetailPage: () => import('../pages/field/desks/ol-order-detail/ol-order-detail.page').then((m) => m.OlOrderDetailPage),
  MiscOrderDeskListPage: () => import('../pages/field/misc-orders/misc-order-desk-list/misc-order-desk-list.page').then((m) => m.MiscOrderDeskListPage),
  MiscOrderDeskDetailPage: () => import('../pages/field/misc-orders/misc-order-desk-detail/misc-order-desk-detail.page').then((m) => m.MiscOrderDeskDetailPage),
  DcDeskListPage: () => import('../pages/field/desks/dc-desk-list/dc-desk-list.page').then((m) => m.DcDeskListPage),
  DcProjectDetailPage: () => import('../pages/field/desks/dc-project-detail/dc-project-detail.page').then((m) => m.DcProjectDetailPage),
  TcDeskListPage: () => import('../pages/field/desks/tc-desk-list/tc-desk-list.page').then((m) => m.TcDeskListPage),
  TcOrderDetailPage: () => import('../pages/field/desks/tc-order-detail/tc-order-detail.page').then((m) => m.TcOrderDetailPage),
};

/** The screen of the administrator build that has an address of its own, and opens from it in both builds. */
// prettier-ignore
export const linkedScreens = {
  AddCrossLeadsPage: () => import('../pages/admin/lead-capture/add-cross-leads/add-cross-leads.page').then((m) => m.AddCrossLeadsPage),
};

/**
 * Every screen, by the name under which others open it. Its parameters are its class's signal inputs.
 * No `satisfies` on these tables: it would hide each screen's own type.
 */
export const screens = {
  LoginPage: () => Promise.resolve(LoginPage),
  ...fieldScreens,
  ...deskScreens,
  ...linkedScreens,
};
