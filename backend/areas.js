import { adminDispatch } from "./areas/admin/dispatch/dispatch.js";
import { adminBookingSeed } from "./areas/admin/book-kitchen/seed.js";
import { adminPayments } from "./areas/admin/book-kitchen/payments.js";
import { adminCarpenters } from "./areas/admin/carpenters.js";
import { adminPlanner } from "./areas/admin/planner/planner.js";
import { adminClosure } from "./areas/admin/closure.js";
import { adminInstallation } from "./areas/admin/installation.js";
import { krf } from "./areas/admin/design/krf.js";
import { adminDesignSeed } from "./areas/admin/design/seed.js";
import { adminSiteVisitSeed } from "./areas/admin/site-visit/seed.js";
import { siteHistory } from "./areas/admin/sites/history.js";
import { adminNewLeads } from "./areas/admin/lead-capture/new-leads.js";
import { notificationCentre } from "./areas/admin/queries/notification-centre.js";
import { serviceSites } from "./areas/admin/queries/service-sites.js";
import { adminOrderApproval } from "./areas/admin/order-approval.js";
import { adminSites } from "./areas/admin/sites/sites.js";
import { bookings } from "./areas/book-kitchen/bookings.js";
import { paymentDetails } from "./areas/book-kitchen/payment-details.js";
import { referrals } from "./areas/book-kitchen/referrals.js";
import { carpenters } from "./areas/carpenters/carpenters.js";
import { closureSeed } from "./areas/closure/seed.js";
import { comments } from "./areas/documents/comments.js";
import { customers } from "./areas/lead-capture/customers.js";
import { dashboard } from "./areas/home/dashboard.js";
import { leadDesigns } from "./areas/design/lead-designs.js";
import { planner } from "./areas/design/planner.js";
import { proposalPictures } from "./areas/design/proposal-pictures.js";
import { designProjects } from "./areas/design/design-projects.js";
import { designReports } from "./areas/design/design-reports.js";
import { desks } from "./areas/desks/desks.js";
import { dispatch } from "./areas/dispatch/dispatch.js";
import { dispatchSeed } from "./areas/dispatch/seed.js";
import { documents } from "./areas/documents/documents.js";
import { designStage } from "./areas/design/design-stage.js";
import { rmPlanning } from "./areas/design/rm-planning.js";
import { erp } from "./areas/order-approval/erp.js";
import { files } from "./areas/documents/files.js";
import { helpDocuments } from "./areas/documents/help-documents.js";
import { history } from "./areas/leads/history.js";
import { jobForms } from "./areas/installation/job-forms.js";
import { readiness } from "./areas/installation/readiness.js";
import { installationSeed } from "./areas/installation/seed.js";
import { siteWork } from "./areas/installation/site-work.js";
import { leadLists } from "./areas/leads/lead-lists.js";
import { leadQuotation } from "./areas/lead-capture/lead-quotation.js";
import { leads } from "./areas/leads/leads.js";
import { miscOrders } from "./areas/misc-orders/misc-orders.js";
import { adminMiscOrders } from "./areas/admin/misc-orders.js";
import { maps } from "./areas/lead-capture/maps/maps.js";
import { newLeads } from "./areas/lead-capture/new-leads.js";
import { notifications } from "./areas/home/notifications.js";
import { orderDesk } from "./areas/order-approval/order-desk.js";
import { approvals } from "./areas/order-approval/approvals.js";
import { payments } from "./areas/payments/payments.js";
import { pictures } from "./areas/documents/pictures.js";
import { platformTokens } from "./areas/design/platform-tokens.js";
import { queries } from "./areas/queries/queries.js";
import { quotations } from "./areas/design/quotations.js";
import { reports } from "./areas/reports/reports.js";
import { signIn } from "./areas/shell/sign-in.js";
import { siteAddress } from "./areas/lead-capture/site-address.js";
import { siteVisits } from "./areas/site-visit/site-visits.js";
import { visitPlanning } from "./areas/planner/visit-plans.js";
import { workflow } from "./areas/leads/workflow.js";
export const AREAS = [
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
    // After the planners, whose dispatched sites would stand above its own.
    adminDispatch,
    adminSiteVisitSeed,
    krf,
    adminDesignSeed,
    adminClosure,
    adminBookingSeed,
];
