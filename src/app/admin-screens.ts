/** The screens of the administrator build. Only that build downloads this table, see `app.config.ts`. */
// prettier-ignore
export const adminScreens = {
  // Home.
  LeadcapturePage: () => import('../pages/admin/home/lead-home/lead-home.page').then((m) => m.LeadcapturePage),
  AllLeadsPage: () => import('../pages/admin/home/all-leads/all-leads.page').then((m) => m.AllLeadsPage),
  SiteSearchPage: () => import('../pages/admin/home/site-search/site-search.page').then((m) => m.SiteSearchPage),
  TaskHistoryPage: () => import('../pages/admin/home/task-history/task-history.page').then((m) => m.TaskHistoryPage),
  NotificationPage: () => import('../pages/admin/home/notifications/notifications.page').then((m) => m.NotificationPage),

  // Lead capture.
  LeadcapturedetailPage: () => import('../pages/admin/lead-capture/lead-detail/lead-detail.page').then((m) => m.LeadcapturedetailPage),
  CreateLeadFormPage: () => import('../pages/admin/lead-capture/create-lead-form/create-lead-form.page').then((m) => m.CreateLeadFormPage),
  FollowUpDatePage: () => import('../pages/admin/lead-capture/follow-up-date/follow-up-date.page').then((m) => m.FollowUpDatePage),
  PersonalDetailsPage: () => import('../pages/admin/lead-capture/personal-details/personal-details.page').then((m) => m.PersonalDetailsPage),

  // Site visit.
  ScheduleSiteVisitPage: () => import('../pages/admin/site-visit/schedule-site-visit/schedule-site-visit.page').then((m) => m.ScheduleSiteVisitPage),
  SiteVisitSitesPage: () => import('../pages/admin/site-visit/site-visit-sites/site-visit-sites.page').then((m) => m.SiteVisitSitesPage),
  SitevisitdetailPage: () => import('../pages/admin/site-visit/site-visit-detail/site-visit-detail.page').then((m) => m.SitevisitdetailPage),
  CollectSiteVisitChargesPage: () => import('../pages/admin/site-visit/site-visit-charges/site-visit-charges.page').then((m) => m.CollectSiteVisitChargesPage),
  SiteImagesPage: () => import('../pages/admin/site-visit/site-images/site-images.page').then((m) => m.SiteImagesPage),

  // Planners.
  SitevisitplannerPage: () => import('../pages/admin/planner/site-visit-planner/site-visit-planner.page').then((m) => m.SitevisitplannerPage),
  CreatesitevisitPage: () => import('../pages/admin/planner/create-site-visit/create-site-visit.page').then((m) => m.CreatesitevisitPage),

  // Design.
  DesignPage: () => import('../pages/admin/design/design-sites/design-sites.page').then((m) => m.DesignPage),
  DesigndetailviewPage: () => import('../pages/admin/design/design-detail/design-detail.page').then((m) => m.DesigndetailviewPage),
  KrfPage: () => import('../pages/admin/design/krf/krf.page').then((m) => m.KrfPage),
  DcChoicePage: () => import('../pages/admin/design/dc-choice/dc-choice.page').then((m) => m.DcChoicePage),
  DcValidationRequestPage: () => import('../pages/admin/design/dc-validation-request/dc-validation-request.page').then((m) => m.DcValidationRequestPage),
  DcValidationSubmitPage: () => import('../pages/admin/design/dc-validation-submit/dc-validation-submit.page').then((m) => m.DcValidationSubmitPage),
  DcBypassPage: () => import('../pages/admin/design/dc-bypass/dc-bypass.page').then((m) => m.DcBypassPage),
  DcDocumentsPage: () => import('../pages/admin/design/dc-documents/dc-documents.page').then((m) => m.DcDocumentsPage),

  // Book kitchen.
  BookkitchenPage: () => import('../pages/admin/book-kitchen/book-kitchen-sites/book-kitchen-sites.page').then((m) => m.BookkitchenPage),
  BookkitchendetailPage: () => import('../pages/admin/book-kitchen/book-kitchen-detail/book-kitchen-detail.page').then((m) => m.BookkitchendetailPage),
  SiteCheckRequestPage: () => import('../pages/admin/book-kitchen/site-check-request/site-check-request.page').then((m) => m.SiteCheckRequestPage),
  TechCheckChoicePage: () => import('../pages/admin/book-kitchen/tech-check-choice/tech-check-choice.page').then((m) => m.TechCheckChoicePage),
  HoTechCheckRequestPage: () => import('../pages/admin/book-kitchen/ho-tech-check-request/ho-tech-check-request.page').then((m) => m.HoTechCheckRequestPage),
  QuotationCollectedPage: () => import('../pages/admin/book-kitchen/quotation-collected/quotation-collected.page').then((m) => m.QuotationCollectedPage),
  CollectBookingAmountPage: () => import('../pages/admin/book-kitchen/booking-amount/booking-amount.page').then((m) => m.CollectBookingAmountPage),
  CollectInstallationAmountPage: () => import('../pages/admin/book-kitchen/installation-amount/installation-amount.page').then((m) => m.CollectInstallationAmountPage),
  BookKitchenAdvancePage: () => import('../pages/admin/book-kitchen/book-kitchen-advance/book-kitchen-advance.page').then((m) => m.BookKitchenAdvancePage),
  SendForDnoApprovalPage: () => import('../pages/admin/book-kitchen/send-for-dno-approval/send-for-dno-approval.page').then((m) => m.SendForDnoApprovalPage),
  PaymentCollectionMenuPage: () => import('../pages/admin/book-kitchen/payment-menu/payment-menu.page').then((m) => m.PaymentCollectionMenuPage),
  CustomerToDealerPaymentPage: () => import('../pages/admin/book-kitchen/customer-payment/customer-payment.page').then((m) => m.CustomerToDealerPaymentPage),
  DealerPaymentPage: () => import('../pages/admin/book-kitchen/dealer-payment/dealer-payment.page').then((m) => m.DealerPaymentPage),

  // D&O approval and order logging.
  DnoSitesPage: () => import('../pages/admin/order-approval/dno-sites/dno-sites.page').then((m) => m.DnoSitesPage),
  DnoSiteDetailPage: () => import('../pages/admin/order-approval/dno-site-detail/dno-site-detail.page').then((m) => m.DnoSiteDetailPage),
  OlSitesPage: () => import('../pages/admin/order-approval/ol-sites/ol-sites.page').then((m) => m.OlSitesPage),
  OlSiteDetailPage: () => import('../pages/admin/order-approval/ol-site-detail/ol-site-detail.page').then((m) => m.OlSiteDetailPage),
  OrderdetailPage: () => import('../pages/admin/order-approval/order-detail/order-detail.page').then((m) => m.OrderdetailPage),
  SalesOrderNumbersPage: () => import('../pages/admin/order-approval/sales-order-numbers/sales-order-numbers.page').then((m) => m.SalesOrderNumbersPage),
  PurchaseOrderNumbersPage: () => import('../pages/admin/order-approval/purchase-order-numbers/purchase-order-numbers.page').then((m) => m.PurchaseOrderNumbersPage),

  // Manufacturing and dispatch.
  ManufacturePage: () => import('../pages/admin/dispatch/manufacture-sites/manufacture-sites.page').then((m) => m.ManufacturePage),
  ManufacturedetailPage: () => import('../pages/admin/dispatch/manufacture-detail/manufacture-detail.page').then((m) => m.ManufacturedetailPage),
  DispatchinstructionPage: () => import('../pages/admin/dispatch/dispatch-instruction/dispatch-instruction.page').then((m) => m.DispatchinstructionPage),
  DispatchDatePage: () => import('../pages/admin/dispatch/dispatch-date/dispatch-date.page').then((m) => m.DispatchDatePage),
  DispatchPage: () => import('../pages/admin/dispatch/dispatch-sites/dispatch-sites.page').then((m) => m.DispatchPage),
  DispatchdetailviewPage: () => import('../pages/admin/dispatch/dispatch-detail/dispatch-detail.page').then((m) => m.DispatchdetailviewPage),
  DispatchDetailsPage: () => import('../pages/admin/dispatch/dispatch-facts/dispatch-facts.page').then((m) => m.DispatchDetailsPage),
  PackingListPage: () => import('../pages/admin/dispatch/packing-list/packing-list.page').then((m) => m.PackingListPage),
  TakedeliveryPage: () => import('../pages/admin/dispatch/take-delivery/take-delivery.page').then((m) => m.TakedeliveryPage),
  DispatchtrackorderPage: () => import('../pages/admin/dispatch/order-tracking/order-tracking.pages').then((m) => m.DispatchtrackorderPage),
  MainOrderDispatchListPage: () => import('../pages/admin/dispatch/order-tracking/order-tracking.pages').then((m) => m.MainOrderDispatchListPage),
  MiscOrderDispatchListPage: () => import('../pages/admin/dispatch/order-tracking/order-tracking.pages').then((m) => m.MiscOrderDispatchListPage),
  TrackkitchenPage: () => import('../pages/admin/dispatch/order-tracking/order-tracking.pages').then((m) => m.TrackkitchenPage),
  TrackmiscPage: () => import('../pages/admin/dispatch/order-tracking/order-tracking.pages').then((m) => m.TrackmiscPage),
  ShowdispatchdetilaPage: () => import('../pages/admin/dispatch/order-tracking/order-tracking.pages').then((m) => m.ShowdispatchdetilaPage),

  // Installation.
  SitereadinessPage: () => import('../pages/admin/installation/readiness-form/readiness-form.page').then((m) => m.SitereadinessPage),
  SitereadinessformPage: () => import('../pages/admin/installation/readiness-evidence/readiness-evidence.page').then((m) => m.SitereadinessformPage),
  InstallationPage: () => import('../pages/admin/installation/installation-sites/installation-sites.page').then((m) => m.InstallationPage),
  InstallationdetailPage: () => import('../pages/admin/installation/installation-detail/installation-detail.page').then((m) => m.InstallationdetailPage),
  SiteworkdetailPage: () => import('../pages/admin/installation/site-work/site-work.page').then((m) => m.SiteworkdetailPage),
  SiteWorkEntryPage: () => import('../pages/admin/installation/site-work-entry/site-work-entry.page').then((m) => m.SiteWorkEntryPage),
  ExpectedClosureDatePage: () => import('../pages/admin/installation/expected-closure-date/expected-closure-date.page').then((m) => m.ExpectedClosureDatePage),

  // Closure and service.
  SiteclosurePage: () => import('../pages/admin/closure/closure-sites/closure-sites.page').then((m) => m.SiteclosurePage),
  SiteclosureformPage: () => import('../pages/admin/closure/closure-detail/closure-detail.page').then((m) => m.SiteclosureformPage),
  JobcompletionformPage: () => import('../pages/admin/closure/job-completion/job-completion.page').then((m) => m.JobcompletionformPage),
  QualityCheckFormPage: () => import('../pages/admin/closure/quality-check/quality-check.page').then((m) => m.QualityCheckFormPage),
  InstallationJobCardFormPage: () => import('../pages/admin/closure/job-card/job-card.page').then((m) => m.InstallationJobCardFormPage),
  SiteClosureUploadImagePage: () => import('../pages/admin/closure/closure-images/closure-images.page').then((m) => m.SiteClosureUploadImagePage),
  SiteClosureUploadDocumentPage: () => import('../pages/admin/closure/closure-documents/closure-documents.page').then((m) => m.SiteClosureUploadDocumentPage),
  ServicesPage: () => import('../pages/admin/closure/service-sites/service-sites.page').then((m) => m.ServicesPage),
  ServicesandfeedbackPage: () => import('../pages/admin/closure/service-detail/service-detail.page').then((m) => m.ServicesandfeedbackPage),
  ComplaintformPage: () => import('../pages/admin/closure/complaint-form/complaint-form.page').then((m) => m.ComplaintformPage),

  // Misc orders.
  MiscorderingPage: () => import('../pages/admin/misc-orders/misc-order-sites/misc-order-sites.page').then((m) => m.MiscorderingPage),
  MiscOrderingMenuPage: () => import('../pages/admin/misc-orders/misc-order-menu/misc-order-menu.page').then((m) => m.MiscOrderingMenuPage),
  MiscOrdersOfSitePage: () => import('../pages/admin/misc-orders/past-orders/past-orders.page').then((m) => m.MiscOrdersOfSitePage),
  MiscorderingdetailPage: () => import('../pages/admin/misc-orders/create-order/create-order.page').then((m) => m.MiscorderingdetailPage),
  EditMiscorderingdetailPage: () => import('../pages/admin/misc-orders/correct-order/correct-order.page').then((m) => m.EditMiscorderingdetailPage),
  EditMiscOrderDetailPage: () => import('../pages/admin/misc-orders/order-evidence/order-evidence.page').then((m) => m.EditMiscOrderDetailPage),

  // Carpenters.
  MainCarpenterPage: () => import('../pages/admin/carpenters/carpenter-menu/carpenter-menu.page').then((m) => m.MainCarpenterPage),
  ManagecarpenterPage: () => import('../pages/admin/carpenters/carpenter-list/carpenter-list.page').then((m) => m.ManagecarpenterPage),
  IdProofUploadPage: () => import('../pages/admin/carpenters/carpenter-form/carpenter-form.page').then((m) => m.IdProofUploadPage),
  CarpentervisitplannerPage: () => import('../pages/admin/carpenters/carpenter-planner/carpenter-planner.page').then((m) => m.CarpentervisitplannerPage),
  CreatecarpentervisitPage: () => import('../pages/admin/carpenters/create-carpenter-visit/create-carpenter-visit.page').then((m) => m.CreatecarpentervisitPage),
  CarpenterSitesPage: () => import('../pages/admin/carpenters/carpenter-sites/carpenter-sites.page').then((m) => m.CarpenterSitesPage),

  // Queries.
  QueriesPage: () => import('../pages/admin/queries/site-queries/site-queries.page').then((m) => m.QueriesPage),
  DiscussionNotesPage: () => import('../pages/admin/queries/discussion-notes/discussion-notes.page').then((m) => m.DiscussionNotesPage),

  // No screen opens these: the menu's "My Sites" is the `SiteSearchPage`, and the booking confirms the
  // project type.
  HomePage: () => import('../pages/admin/home/my-sites/my-sites.page').then((m) => m.HomePage),
  SiteUploadPage: () => import('../pages/admin/site-visit/site-upload/site-upload.page').then((m) => m.SiteUploadPage),
  ProjectTypePage: () => import('../pages/admin/site-visit/project-type/project-type.page').then((m) => m.ProjectTypePage),
  SiteCheckStubPage: () => import('../pages/admin/site-visit/site-check-stub/site-check-stub.page').then((m) => m.SiteCheckStubPage),
  MyPlannerPage: () => import('../pages/admin/planner/my-planner/my-planner.page').then((m) => m.MyPlannerPage),
};

// prettier-ignore
export const adminPopovers = {
  FinishTypeModalPage: () => import('@components/admin/design/finish-type-modal.component').then((m) => m.FinishTypeModalPage),
  ShareCarpenterPage: () => import('@components/admin/carpenters/share-carpenter.component').then((m) => m.ShareCarpenterPage),
};
