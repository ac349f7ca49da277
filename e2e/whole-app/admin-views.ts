// How each screen and modal of the administrator build is opened.
import { seedReadyForApproval } from '../../backend/areas/admin/book-kitchen/seed.ts';
import { seedFinishedSite, seedInstallingSite } from '../../backend/areas/admin/closure.ts';
import { seedBookableSite } from '../../backend/areas/admin/design/seed.ts';
import { seedDispatch, seedManufacture } from '../../backend/areas/admin/dispatch/seed.ts';
import { seedVisitPictures } from '../../backend/areas/admin/site-visit/seed.ts';
import { siteRow, type StoredSite } from '../../backend/areas/admin/sites/rows.ts';
import { seedSite } from '../../backend/areas/admin/sites/seed.ts';
import { seedMiscOrder } from '../../backend/areas/misc-orders/seed.ts';
import { seedQueries } from '../../backend/areas/queries/seed.ts';
import { day } from '../../backend/dates.ts';
import { seedComment } from '../../backend/seed/comments.ts';
import type { Store } from '../../backend/store/store.ts';
import type { Stage } from '../../src/services/records/leads/lead.ts';
import type { View } from './views.ts';

type SiteSeed = (store: Store) => StoredSite;

const who = 'ADMIN';
const area: View = { who };
const withParams = (params: (store: Store) => object): View => ({ who, params });

/** A screen that takes a site as `param1`. */
const on = (seed: SiteSeed, more: object = {}) =>
  withParams((store) => ({ param1: siteRow(seed(store)), ...more }));
/** A view that these buttons lead to from another screen. */
const via = (list: string, view: View, ...taps: string[]): View => ({ ...view, from: { list, taps } });
const as = (designation: string, view: View): View => ({ ...view, designation });

const fresh =
  (CURRENT_STAGE: Stage, add?: (store: Store, site: StoredSite) => unknown): SiteSeed =>
  (store) => {
    const site = seedSite(store, { CURRENT_STAGE });
    add?.(store, site);
    return site;
  };

const lead = fresh('LEAD_CREATION');
const visited = fresh('SITE_VISIT', seedVisitPictures);
const inDesign = fresh('DESIGN');
const booked = fresh('BOOK_KITCHEN');
const ordered: SiteSeed = (store) => seedManufacture(store, ['readiness']);
const dispatched: SiteSeed = (store) => seedDispatch(store, ['closureDate', 'carpenter']);
const installing: SiteSeed = (store) => seedInstallingSite(store, 4);
const closing = fresh('SITE_CLOSURE');
const inService = fresh('IN_SERVICE');
const referredBack = fresh('INSTALLATION', (store, site) => seedMiscOrder(store, site, 'ILF_REFFERED_BACK'));
const noted = fresh('DESIGN', (store, site) =>
  seedComment(store, site, { COMMNENTED_BY: '', COMMENT_BODY: 'Wants the tall unit beside the window.' }),
);
const queried = fresh('D&O_APPROVAL', (store, site) =>
  seedQueries(store, site, [
    { from: 'DNO', to: 'DESIGNER', text: 'Is the tall unit 450 or 600 wide?' },
    { from: 'DESIGNER', to: 'DNO', text: '600. The customer changed it at the site check.' },
  ]),
);
const newVisit = { passDateArray: [{ DATE: day() }], siteVisitPlan: [], siteId: 0 };

// prettier-ignore
export const ADMIN_VIEWS = {
  LeadcapturePage: area,
  AllLeadsPage: area,
  HomePage: area,
  SiteSearchPage: area,
  TaskHistoryPage: via('SiteclosureformPage', on(seedFinishedSite), 'View'),
  NotificationPage: area,

  LeadcapturedetailPage: on(lead),
  CreateLeadFormPage: area,
  AddCrossLeadsPage: area,
  FollowUpDatePage: on(lead),
  PersonalDetailsPage: on(lead),

  ScheduleSiteVisitPage: on(lead),
  SiteVisitSitesPage: area,
  SitevisitdetailPage: on(visited),
  CollectSiteVisitChargesPage: on(visited),
  SiteImagesPage: on(visited, { param2: 'Reference Images' }),
  SiteUploadPage: on(visited, { param2: 'Reference Images' }),
  ProjectTypePage: on(visited),
  SiteCheckStubPage: on(booked),

  MyPlannerPage: area,
  SitevisitplannerPage: area,
  CreatesitevisitPage: via('InstallationdetailPage', on(installing), 'Site Visit'),

  DesignPage: area,
  DesigndetailviewPage: on(seedBookableSite),
  KrfPage: on(seedBookableSite),
  DcChoicePage: on(inDesign),
  DcValidationRequestPage: on(inDesign),
  DcValidationSubmitPage: withParams((store) => ({ param1: 'Check the corner unit.', param2: siteRow(inDesign(store)), param3: day(30) })),
  DcBypassPage: on(inDesign),
  DcDocumentsPage: on(seedBookableSite),
  FinishTypeModalPage: via('DesigndetailviewPage', on(inDesign), 'Finish type'),

  BookkitchenPage: area,
  BookkitchendetailPage: as('DESIGNER', on(seedReadyForApproval)),
  SiteCheckRequestPage: on(booked),
  TechCheckChoicePage: on(booked),
  HoTechCheckRequestPage: on(booked),
  QuotationCollectedPage: on(booked),
  CollectBookingAmountPage: on(inDesign),
  CollectInstallationAmountPage: on(inDesign),
  BookKitchenAdvancePage: on(seedBookableSite),
  SendForDnoApprovalPage: on(seedReadyForApproval),
  PaymentCollectionMenuPage: on(booked),
  CustomerToDealerPaymentPage: on(booked),
  DealerPaymentPage: on(seedReadyForApproval),

  DnoSitesPage: as('DNO', area),
  DnoSiteDetailPage: as('DNO', on(queried)),
  OlSitesPage: area,
  OlSiteDetailPage: on(fresh('ORDER_LOGGING')),
  OrderdetailPage: on(ordered),
  SalesOrderNumbersPage: on(ordered),
  PurchaseOrderNumbersPage: on(ordered),

  ManufacturePage: area,
  ManufacturedetailPage: as('SUPERVISOR', on(ordered)),
  DispatchinstructionPage: as('SUPERVISOR', on(ordered, { fromPage: 'ManufacturedetailPage', typePage: 'DIdata' })),
  DispatchDatePage: on(ordered),
  DispatchPage: area,
  DispatchdetailviewPage: on(dispatched),
  DispatchDetailsPage: on(dispatched),
  PackingListPage: on(dispatched),
  TakedeliveryPage: via('DispatchdetailviewPage', on(dispatched), 'Take Delivery'),
  DispatchtrackorderPage: on(dispatched),
  MainOrderDispatchListPage: on(dispatched),
  MiscOrderDispatchListPage: on(dispatched),
  TrackkitchenPage: on(dispatched),
  TrackmiscPage: on(dispatched, { param2: { MISC_ORDER_ID: 41, PRODUCTS: 'Shutter, Panel', DISPATCHED_DATE: day(-2) } }),
  ShowdispatchdetilaPage: on(dispatched),

  SitereadinessPage: as('SUPERVISOR', on(ordered)),
  SitereadinessformPage: as('SUPERVISOR', on(ordered, { param2: 'Modular' })),
  InstallationPage: area,
  InstallationdetailPage: on(installing),
  SiteworkdetailPage: on(installing),
  SiteWorkEntryPage: via('SiteworkdetailPage', on(installing), 'Record site work'),
  ExpectedClosureDatePage: on(installing, { param2: 'InstallationdetailPage' }),

  SiteclosurePage: area,
  SiteclosureformPage: on(seedFinishedSite),
  JobcompletionformPage: on(closing),
  QualityCheckFormPage: on(closing),
  InstallationJobCardFormPage: on(closing),
  SiteClosureUploadImagePage: on(seedFinishedSite),
  SiteClosureUploadDocumentPage: on(seedFinishedSite),
  ServicesPage: area,
  ServicesandfeedbackPage: on(inService),
  ComplaintformPage: on(inService),

  MiscorderingPage: area,
  MiscOrderingMenuPage: on(installing),
  MiscOrdersOfSitePage: on(referredBack),
  MiscorderingdetailPage: on(installing),
  EditMiscorderingdetailPage: via('MiscOrdersOfSitePage', on(referredBack), 'ILF_REFFERED_BACK'),
  EditMiscOrderDetailPage: via('MiscOrdersOfSitePage', on(referredBack), 'ILF_REFFERED_BACK', 'Misc. Evidence Documents'),

  MainCarpenterPage: area,
  ManagecarpenterPage: { who: 'SUPERVISOR' },
  IdProofUploadPage: withParams(() => ({ stage: 'New' })),
  CarpentervisitplannerPage: { who: 'SUPERVISOR' },
  CreatecarpentervisitPage: on((store) => seedDispatch(store), { fromPage: 'DispatchDetailView', ...newVisit }),
  CarpenterSitesPage: area,
  ShareCarpenterPage: via('CarpenterSitesPage', area, 'Share'),

  QueriesPage: on(queried, { param2: 'DnoSiteDetailPage' }),
  DiscussionNotesPage: on(noted),
} satisfies Record<string, View>;
