/**
 * Every popover and modal that `PopoverService` opens, by its name. As for `screens`, the parameters are the
 * signal inputs of its class.
 */
// prettier-ignore
export const popovers = {
  // Lists and targets.
  SortPopoverComponent: () => import('@components/leads/popovers/sort-popover.component').then((m) => m.SortPopoverComponent),
  TargetSlaPopoverComponent: () => import('@components/leads/popovers/target-sla-popover.component').then((m) => m.TargetSlaPopoverComponent),
  MoveToLostModalComponent: () => import('@components/leads/popovers/move-to-lost-modal.component').then((m) => m.MoveToLostModalComponent),

  // Pictures.
  ImageUploadPopoverComponent: () => import('@components/documents/pictures/image-upload-popover.component').then((m) => m.ImageUploadPopoverComponent),
  ImageViewerModalComponent: () => import('@components/documents/viewer/image-viewer-modal.component').then((m) => m.ImageViewerModalComponent),
  WebImageViewerComponent: () => import('@components/documents/viewer/web-image-viewer.component').then((m) => m.WebImageViewerComponent),

  // New leads.
  QuantityPopoverComponent: () => import('@components/lead-capture/quantity-popover.component').then((m) => m.QuantityPopoverComponent),

  // Payments.
  AmountCollectedModalPage: () => import('@components/payments/amount-collected-modal.component').then((m) => m.AmountCollectedModalPage),

  // Design.
  ProjectOptionsPopoverComponent: () => import('@components/design/popovers/project-options-popover.component').then((m) => m.ProjectOptionsPopoverComponent),
  RenderViewerModalComponent: () => import('@components/design/popovers/render-viewer-modal.component').then((m) => m.RenderViewerModalComponent),
  TechCheckReportPopoverComponent: () => import('@components/design/popovers/tech-check-report-popover.component').then((m) => m.TechCheckReportPopoverComponent),
  KitchenTypePopoverComponent: () => import('@components/design/popovers/kitchen-type-popover.component').then((m) => m.KitchenTypePopoverComponent),

  // Desks.
  DcAssignModalPage: () => import('@components/desks/modal/dc-assign-modal.component').then((m) => m.DcAssignModalPage),
  TcAssignModalPage: () => import('@components/desks/modal/tc-assign-modal.component').then((m) => m.TcAssignModalPage),
  OlAssignModalPage: () => import('@components/desks/modal/ol-assign-modal.component').then((m) => m.OlAssignModalPage),

  // From booking to service.
  QuotationInputPopoverComponent: () => import('@components/design/popovers/quotation-input-popover.component').then((m) => m.QuotationInputPopoverComponent),
  CustomerApprovalOtpPopoverComponent: () => import('@components/installation/customer-approval-otp-popover.component').then((m) => m.CustomerApprovalOtpPopoverComponent),
};
