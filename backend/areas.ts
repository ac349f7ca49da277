import type { Area } from './area.ts';
import { adminPayments } from './areas/admin/book-kitchen/payments.ts';
import { adminBookingSeed } from './areas/admin/book-kitchen/seed.ts';
import { adminCarpenters } from './areas/admin/carpenters.ts';
import { adminClosure } from './areas/admin/closure.ts';
import { krf } from './areas/admin/design/krf.ts';
import { adminDesignSeed } from './areas/admin/design/seed.ts';
import { adminDispatch } from './areas/admin/dispatch/dispatch.ts';
import { adminInstallation } from './areas/admin/installation.ts';
import { adminNewLeads } from './areas/admin/lead-capture/new-leads.ts';
import { adminMiscOrders } from './areas/admin/misc-orders.ts';
import { adminOrderApproval } from './areas/admin/order-approval.ts';
import { adminPlanner } from './areas/admin/planner/planner.ts';
import { notificationCentre } from './areas/admin/queries/notification-centre.ts';
import { serviceSites } from './areas/admin/queries/service-sites.ts';
import { adminSiteVisitSeed } from './areas/admin/site-visit/seed.ts';
import { siteHistory } from './areas/admin/sites/history.ts';
import { adminSites } from './areas/admin/sites/sites.ts';
import { bookings } from './areas/book-kitchen/bookings.ts';
import { paymentDetails } from './areas/book-kitchen/payment-details.ts';
import { referrals } from './areas/book-kitchen/referrals.ts';
import { carpenters } from './areas/carpenters/carpenters.ts';
import { closureSeed } from './areas/closure/seed.ts';
import { designProjects } from './areas/design/design-projects.ts';
import { designReports } from './areas/design/design-reports.ts';
import { designStage } from './areas/design/design-stage.ts';
import { leadDesigns } from './areas/design/lead-designs.ts';
import { planner } from './areas/design/planner.ts';
import { platformTokens } from './areas/design/platform-tokens.ts';
import { proposalPictures } from './areas/design/proposal-pictures.ts';
import { quotations } from './areas/design/quotations.ts';
import { rmPlanning } from './areas/design/rm-planning.ts';
import { desks } from './areas/desks/desks.ts';
import { dispatch } from './areas/dispatch/dispatch.ts';
import { dispatchSeed } from './areas/dispatch/seed.ts';
import { comments } from './areas/documents/comments.ts';
import { documents } from './areas/documents/documents.ts';
import { files } from './areas/documents/files.ts';
import { helpDocuments } from './areas/documents/help-documents.ts';
import { pictures } from './areas/documents/pictures.ts';
import { dashboard } from './areas/home/dashboard.ts';
import { notifications } from './areas/home/notifications.ts';
import { jobForms } from './areas/installation/job-forms.ts';
import { readiness } from './areas/installation/readiness.ts';
import { installationSeed } from './areas/installation/seed.ts';
import { siteWork } from './areas/installation/site-work.ts';
import { customers } from './areas/lead-capture/customers.ts';
import { leadQuotation } from './areas/lead-capture/lead-quotation.ts';
import { maps } from './areas/lead-capture/maps/maps.ts';
import { newLeads } from './areas/lead-capture/new-leads.ts';
import { siteAddress } from './areas/lead-capture/site-address.ts';
import { history } from './areas/leads/history.ts';
import { leadLists } from './areas/leads/lead-lists.ts';
import { leads } from './areas/leads/leads.ts';
import { workflow } from './areas/leads/workflow.ts';
import { miscOrders } from './areas/misc-orders/misc-orders.ts';
import { approvals } from './areas/order-approval/approvals.ts';
import { erp } from './areas/order-approval/erp.ts';
import { orderDesk } from './areas/order-approval/order-desk.ts';
import { payments } from './areas/payments/payments.ts';
import { visitPlanning } from './areas/planner/visit-plans.ts';
import { queries } from './areas/queries/queries.ts';
import { reports } from './areas/reports/reports.ts';
import { signIn } from './areas/shell/sign-in.ts';
import { siteVisits } from './areas/site-visit/site-visits.ts';

export const AREAS: Area[] = [
  signIn,
  leads,
  workflow,
  leadLists,
  customers,
  siteAddress,
  maps,
  newLeads,
  comments,
  documents,
  proposalPictures,
  files,
  helpDocuments,
  visitPlanning,
  readiness,
  siteWork,
  jobForms,
  installationSeed,
  closureSeed,
  adminInstallation,
  miscOrders,
  carpenters,
  pictures,
  history,
  siteHistory,
  notifications,
  dashboard,
  payments,
  paymentDetails,
  adminPayments,
  dispatch,
  dispatchSeed,
  referrals,
  siteVisits,
  platformTokens,
  planner,
  designProjects,
  designReports,
  leadDesigns,
  queries,
  reports,
  quotations,
  erp,
  approvals,
  bookings,
  desks,
  orderDesk,
  leadQuotation,
  rmPlanning,
  designStage,
  // The administrator build's seeds come last, so that the field app's seeds don't pick their sites.
  adminSites,
  adminOrderApproval,
  adminMiscOrders,
  adminNewLeads,
  serviceSites,
  notificationCentre,
  adminPlanner,
  adminCarpenters,
  // `adminDispatch` follows the planners. Otherwise their dispatched sites would stand above its own.
  adminDispatch,
  adminSiteVisitSeed,
  krf,
  adminDesignSeed,
  adminClosure,
  adminBookingSeed,
];
