// How each screen and popover of the field app is opened, on the seeded data.
// `src/app/screens.spec.ts` checks that none is missing.
import { seedOrder } from '../../backend/areas/dispatch/seed.ts';
import { stateOf, storedOrders } from '../../backend/areas/misc-orders/order-store.ts';
import { visitPlans } from '../../backend/areas/planner/visit-plans.ts';
import { designPicture } from '../../backend/seed/design-contents.ts';
import { findLead } from '../../backend/store/leads.ts';
import type { Store } from '../../backend/store/store.ts';
import type { LeadInfo, Stage } from '../../src/services/records/leads/lead.ts';

export interface View {
  /** The designation of the user who opens it. */
  who: string;
  /** In the administrator build: the designation to store after the sign-in. */
  designation?: string;
  params?: (store: Store) => object;
  /**
   * The screen from which the view is opened, and the buttons that lead there: the `button` in its first row,
   * or those in `taps`.
   */
  from?: { list: string; button?: string; taps?: string[] };
  /** A popover's opener in `PopoverService`, and its arguments. */
  opener?: [name: string, args: (store: Store) => unknown[]];
}

/** The newest lead of a stage at the first dealer, which is one that the seed has prepared. */
function leadIn(store: Store, stage: Stage, author = 'P1001'): LeadInfo {
  const lead = store.leads.find(
    (one) => one.CURRENT_STAGE === stage && one.AGENT_CODE === 'DL001' && one.CREATED_BY === author,
  );
  if (!lead) throw new Error(`No lead is in ${stage}`);
  return lead;
}

const viewsOf = (who: string) => ({
  area: { who } as View,
  with: (params: (store: Store) => object): View => ({ who, params }),
  lead: (stage: Stage, more: (lead: LeadInfo) => object = () => ({}), author?: string): View => ({
    who,
    params: (store) => {
      const lead = leadIn(store, stage, author);
      return { leadId: lead.SITE_ID, dealerCode: lead.AGENT_CODE, ...more(lead) };
    },
  }),
  row: (list: string, button?: string): View => ({ who, from: { list, button } }),
  popover: (name: string, args: (store: Store) => unknown[] = () => []): View => ({
    who,
    opener: [name, args],
  }),
});

const designer = viewsOf('DESIGNER');
const supervisor = viewsOf('SUPERVISOR');
const designCentre = viewsOf('DC_MANAGER');
const techCheck = viewsOf('TECH_CHECK_MANAGER');
const orderLogging = viewsOf('MANAGER_OPERATIONS');
const miscDesk = viewsOf('MISC_ORDER_LOGGER');

const miscOrder = (store: Store) => storedOrders(store)[0]!;
const designLead = (store: Store) => leadIn(store, 'DESIGN');
const documents = (store: Store) => ({ param: designLead(store).SITE_ID, param1: 'DESIGN', param2: 'DL001' });
const charge = (lead: LeadInfo) => ({ currentStage: lead.CURRENT_STAGE });
const payment = (lead: LeadInfo) => ({
  from: 'customer',
  agentCode: lead.AGENT_CODE,
  customerName: lead.CUSTOMER_NAME,
});
const picture = (store: Store) => ({
  imgData: designPicture(store, 'green-kitchen'),
  totalImgIndex: 1,
  selectedImgIndex: 1,
});

// prettier-ignore
export const VIEWS = {
  DashboardPage: designer.area,
  DashboardLeadListPage: designer.with(() => ({ param: 'hot' })),
  NotificationListPage: designer.area,
  MyFavouritesPage: supervisor.area,
  LeadDefaultDetailPage: designer.lead('CLOSED'),

  LeadCaptureListPage: designer.area,
  CvtLeadsListPage: viewsOf('ZOREZ_CVT').area,
  SiteVisitListPage: designer.area,
  DesignListPage: designer.area,
  KitchenBookingListPage: designer.area,
  HoTechCheckListPage: designer.area,
  DnoApprovalListPage: designer.area,
  OrderLoggingListPage: designer.area,
  ManufacturingListPage: supervisor.area,
  DispatchListPage: supervisor.area,
  InstallationPhaseOneListPage: supervisor.area,
  InstallationPhaseTwoListPage: supervisor.area,
  SiteClosureListPage: supervisor.area,
  ServiceListPage: supervisor.area,

  CreateLeadPage: designer.area,
  CrossLeadPage: designer.area,
  LeadCaptureDetailPage: designer.lead('LEAD_CREATION'),
  LeadQuotationDetailPage: viewsOf('ZOREZ_DESIGNER').lead('LEAD_CREATION', undefined, 'P1006'),
  SiteAddressPage: designer.lead('DESIGN', () => ({ leadOwnerDesignation: 'DESIGNER' })),
  SiteDirectionPage: designer.with(() => ({ lat: '18.559', lng: '73.7868' })),
  SiteVisitDetailPage: designer.lead('SITE_VISIT'),
  SiteVisitChargesPage: designer.lead('SITE_VISIT', charge),

  MyPlannerWeekPage: supervisor.area,
  PlanSiteVisitPage: supervisor.lead('INSTALLATION'),
  SiteCheckVisitPage: supervisor.lead('BOOK_KITCHEN'),
  VisitPlanPage: supervisor.row('MyPlannerWeekPage', 'Edit'),
  MyCarpentersPage: supervisor.area,
  CreateCarpenterPage: supervisor.area,
  CarpenterViewPage: supervisor.with((store) => ({ param: visitPlans(store).find((visit) => visit.CARPENTER_ID)?.CARPENTER_ID })),
  AssignCarpenterPage: supervisor.lead('DISPATCH'),

  DesignDetailPage: designer.lead('DESIGN'),
  DcValidationPage: designer.lead('DESIGN'),
  BypassDcPage: designer.lead('DESIGN'),
  RmPlanningPage: designer.lead('DESIGN'),
  AdvanceAmountPage: designer.lead('DESIGN', charge),
  LeadDesignsPage: designer.with(documents),
  LeadDocumentsPage: designer.with(documents),
  MyDesignsPage: designer.area,
  AutoProposalPage: designer.with((store) => ({ leadInfo: designLead(store) })),
  NeedMappingPage: designer.with((store) => ({ leadInfo: designLead(store) })),
  PlannerFramePage: designer.with((store) => ({
    plannerToken: 'token', siteId: designLead(store).SITE_ID, agentCode: 'DL001', custDetails: {}, comingFrom: 'lead_scratch',
    isProjectLocked: false, isFullHomeDesign: false, projectPcode: 'P1001',
  })),

  KitchenBookingDetailPage: designer.lead('BOOK_KITCHEN'),
  SeventyPercentPaymentPage: designer.lead('BOOK_KITCHEN', payment),
  HoTechCheckDetailPage: designer.lead('HO_TECH_CHECK'),
  ThirtyPercentPaymentPage: designer.lead('ORDER_LOG', payment),
  DnoApprovalDetailPage: viewsOf('DNO').lead('D&O_APPROVAL'),
  OrderLoggingDetailPage: designer.lead('ORDER_LOGGING'),

  ManufacturingDetailPage: supervisor.lead('ORDER_LOG'),
  OrderDetailsViewPage: supervisor.lead('ORDER_LOG'),
  DispatchInstructionFormPage: supervisor.with((store) => ({ leadId: seedOrder(store, ['payment']).SITE_ID, dealerCode: 'DL001' })),
  DispatchInstructionOnePage: supervisor.lead('ORDER_LOG'),
  DispatchInstructionViewPage: supervisor.lead('DISPATCH'),
  TakeDeliveryFormPage: supervisor.lead('DISPATCH'),
  DispatchDetailPage: supervisor.lead('DISPATCH'),
  DispatchDetailsViewPage: supervisor.lead('DISPATCH'),

  InstallationStageDetailPage: supervisor.lead('INSTALLATION'),
  SiteWorkDetailsPage: supervisor.lead('INSTALLATION'),
  SiteReadinessFormPage: supervisor.lead('ORDER_LOG', (lead) => ({ projectType: lead.PROJECT_TYPE })),
  JobCompletionPage: supervisor.lead('SITE_CLOSURE'),
  InstallationJobCardPage: supervisor.lead('SITE_CLOSURE'),
  QualityCheckPage: supervisor.lead('SITE_CLOSURE'),
  SiteClosureDetailPage: supervisor.lead('SITE_CLOSURE'),
  ClosureImagesPage: supervisor.lead('SITE_CLOSURE'),
  ClosureDocumentsPage: supervisor.lead('SITE_CLOSURE'),
  ServiceDetailPage: supervisor.lead('IN_SERVICE'),
  CreateMiscOrderPage: supervisor.lead('INSTALLATION'),
  MiscOrderListPage: supervisor.with((store) => ({ leadId: miscOrder(store).SITE_ID, dealerCode: 'DL001' })),
  MiscOrderDetailPage: supervisor.with((store) => {
    const { MISC_ORDER_ID: miscId, SITE_ID: leadId } = miscOrder(store);
    return { miscId, leadId, currentStatus: stateOf(miscOrder(store)), dealerCode: 'DL001' };
  }),

  LeadQueriesPage: designer.row('DesignListPage', 'Queries (new)'),
  QueryWfPage: designer.area,
  ReportsPage: designer.area,

  DcDeskListPage: designCentre.area,
  DcProjectDetailPage: designCentre.row('DcDeskListPage'),
  DcAssignModalPage: designCentre.row('DcDeskListPage', 'Assign'),
  TcDeskListPage: techCheck.area,
  TcOrderDetailPage: techCheck.row('TcDeskListPage'),
  TcAssignModalPage: techCheck.row('TcDeskListPage', 'Assign'),
  OlDeskListPage: orderLogging.area,
  OlOrderDetailPage: orderLogging.row('OlDeskListPage'),
  OlAssignModalPage: orderLogging.row('OlDeskListPage', 'Assign'),
  MiscOrderDeskListPage: miscDesk.area,
  MiscOrderDeskDetailPage: miscDesk.with((store) => ({
    leadDetail: { ...findLead(store, miscOrder(store).SITE_ID), ...miscOrder(store) }, username: 'P1014',
  })),

  SortPopoverComponent: designer.popover('openFilterPopover', () => [undefined, 'date']),
  TargetSlaPopoverComponent: designer.popover('openTargetPopover', () => [undefined, { lead: { SITE_ID: '1', CURRENT_STAGE: 'DESIGN', SLA_OVERDUE: 'YES' } }]),
  MoveToLostModalComponent: designer.popover('openDeleteModal', (store) => [designLead(store), 'P1001', ['Budget too high']]),
  ImageUploadPopoverComponent: designer.popover('openImagePopover', () => [undefined, { siteId: '1' }]),
  ImageViewerModalComponent: designer.popover('openImageViewer', (store) => [{ ...picture(store), eventType: 'DESIGN' }]),
  WebImageViewerComponent: designer.popover('openWebImageviewer', (store) => [picture(store)]),
  QuantityPopoverComponent: designer.popover('openQuantityPopover'),
  AmountCollectedModalPage: designer.popover('openAmountPopover', () => [{ leadId: '1', dealerCode: 'DL001', currentStage: 'DESIGN' }]),
  ProjectOptionsPopoverComponent: designer.popover('openProjectPopover', () => [undefined, 'vazeva']),
  RenderViewerModalComponent: designer.popover('openScrollableImageViewer', (store) => [
    { siteId: '1', eventType: 'selectRenders', imgArray: [1, 2].map(() => ({ name: 'HQ rendering', url: picture(store).imgData })) },
  ]),
  TechCheckReportPopoverComponent: designer.popover('openTechCheckPopover', (store) => [
    { projectId: store.leads.find((lead) => lead.PROJECT_ID)?.PROJECT_ID, siteId: '1', from: 'techCheckError' },
  ]),
  KitchenTypePopoverComponent: designer.popover('createAppDistributionPopover', () => [['Zivav Modular', 'Zivav Kavi Modular']]),
  QuotationInputPopoverComponent: designer.popover('createQuotationInputPopover', () => [
    { spaceArray: ['Kitchen'], typeArray: ['L-shaped'], themeArray: ['Modern'] },
    { material_discount_maxCap: 15, appliances_discount_maxCap: 10, additionalProducts_discount_maxCap: 0, installation_discount_maxCap: 20 },
  ]),
  CustomerApprovalOtpPopoverComponent: supervisor.popover('openOtpPopover', (store) => [
    { SITE_ID: leadIn(store, 'SITE_CLOSURE').SITE_ID, AGENT_CODE: 'DL001', USER_ID: 'P1002' },
  ]),
};
