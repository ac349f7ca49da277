import { plannedPopover } from './placeholder/placeholder';

interface QuotationInputs {
  spaceArray: string[];
  typeArray: string[];
  themeArray: string[];
  material_discount_maxCap: number;
  appliances_discount_maxCap: number;
  additionalProducts_discount_maxCap: number;
  installation_discount_maxCap: number;
}

/** Every popover and modal that `PopoverService` opens; the same rules hold as for the screens. */
// prettier-ignore
export const popovers = {
  // Lists and targets.
  SortPopoverComponent: () => import('@components/popovers/sort-popover.component').then((m) => m.SortPopoverComponent),
  TargetSlaPopoverComponent: () => import('@components/popovers/target-sla-popover.component').then((m) => m.TargetSlaPopoverComponent),
  MoveToLostModalComponent: () => import('@components/popovers/move-to-lost-modal.component').then((m) => m.MoveToLostModalComponent),

  // Pictures.
  ImageUploadPopoverComponent: () => import('@components/documents/image-upload-popover.component').then((m) => m.ImageUploadPopoverComponent),
  ImageViewerModalComponent: () => import('@components/documents/image-viewer-modal.component').then((m) => m.ImageViewerModalComponent),
  WebImageViewerComponent: () => import('@components/documents/web-image-viewer.component').then((m) => m.WebImageViewerComponent),

  // New leads.
  QuantityPopoverComponent: () => import('@components/popovers/quantity-popover.component').then((m) => m.QuantityPopoverComponent),

  // Payments.
  AmountCollectedModalPage: () => import('@components/payment/amount-collected-modal.component').then((m) => m.AmountCollectedModalPage),

  // Design.
  ProjectOptionsPopoverComponent: plannedPopover<{ data: { comingFrom: string } }>('Project options'),
  RenderViewerModalComponent: plannedPopover<{ data: { siteId: string; imgArray: object[]; eventType: 'showRenders' | 'selectRenders'; sourceOfLead: string } }>('Render viewer'),
  TechCheckReportPopoverComponent: plannedPopover<{ data: { projectId: string; siteId: string; isFuLLHomeDesign: boolean; from: string; designerPcode: string } }>('Tech check report'),
  KitchenTypePopoverComponent: plannedPopover<{ data: { availableOptions: string[] } }>('Kitchen type'),

  // Desks.
  DcAssignModalPage: () => import('../pages/field/desks/dc-assign-modal/dc-assign-modal.page').then((m) => m.DcAssignModalPage),
  TcAssignModalPage: () => import('../pages/field/desks/tc-assign-modal/tc-assign-modal.page').then((m) => m.TcAssignModalPage),

  // From booking to service.
  QuotationInputPopoverComponent: plannedPopover<QuotationInputs>('Quotation'),
  CustomerApprovalOtpPopoverComponent: () => import('@components/installation/customer-approval-otp-popover.component').then((m) => m.CustomerApprovalOtpPopoverComponent),
};
