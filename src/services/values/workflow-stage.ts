/** The sections of a lead's task history in the administrator build. */
export enum WorkflowStage {
  LeadCapture = 1,
  SiteVisit = 2,
  Design = 3,
  BookKitchen = 4,
  Dispatch = 5,
  Installation = 6,
  Closure = 7,
  ServiceComplaint = 8,
  MiscOrders = 9,
}
