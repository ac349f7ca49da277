// Each kind of write once: how a user makes it, and how its record is found. `writes.spec.ts` makes every
// one of them on a bad day.
import { seedBooking } from '../../backend/areas/book-kitchen/bookings.ts';
import { paymentRows } from '../../backend/areas/book-kitchen/payment-details.ts';
import { referralsOf } from '../../backend/areas/book-kitchen/referrals.ts';
import { roster } from '../../backend/areas/carpenters/roster.ts';
import { seedCarpenterVisit } from '../../backend/areas/carpenters/seed.ts';
import { seedClosableSite, seedInstalledSite } from '../../backend/areas/closure/seed.ts';
import { addProject, projects } from '../../backend/areas/design/design-projects.ts';
import { QUOTED, seedDesignLead } from '../../backend/areas/design/design-stage.ts';
import { deliveriesOf, instructionsOf } from '../../backend/areas/dispatch/dispatch.ts';
import { seedOrder as seedKitchen } from '../../backend/areas/dispatch/seed.ts';
import { seedDocuments } from '../../backend/areas/documents/documents.ts';
import { jobCards, qcForms } from '../../backend/areas/installation/job-forms.ts';
import { seedReadiness } from '../../backend/areas/installation/readiness.ts';
import { closingOn } from '../../backend/areas/installation/seed.ts';
import { doneBySite, seedSiteWork, WORK_OF } from '../../backend/areas/installation/site-work.ts';
import { crossLeads } from '../../backend/areas/lead-capture/new-leads.ts';
import { ordersOfSite, storedOrders } from '../../backend/areas/misc-orders/order-store.ts';
import { seedMiscOrder } from '../../backend/areas/misc-orders/seed.ts';
import { seedApproval } from '../../backend/areas/order-approval/approvals.ts';
import { seedOrder } from '../../backend/areas/order-approval/order-desk-seed.ts';
import { addPlan, visitPlans } from '../../backend/areas/planner/visit-plans.ts';
import { seedQueriedLead } from '../../backend/areas/queries/sample-threads.ts';
import { day } from '../../backend/dates.ts';
import { seedImageList } from '../../backend/seed/pictures.ts';
import { readImageList } from '../../backend/store/image-lists.ts';
import type { Store } from '../../backend/store/store.ts';
import type { DesignProject } from '../../src/services/records/design/design-project.ts';
import { RM_FIELDS } from '../../src/services/records/design/rm-plan.ts';
import type { OlDeskRow } from '../../src/services/records/desks/ol-order.ts';
import type { LeadInfo } from '../../src/services/records/leads/lead.ts';
import { HALF_DAYS } from '../../src/services/records/planner/visit-plan-times.ts';
import { addProof, CARPENTER_SAVED, fillCarpenter, fillHelper } from '../carpenters/carpenter.ts';
import { openDesign } from '../design/design.ts';
import { leadWithPlans, openDesigns } from '../design/lead-designs.ts';
import { openSite } from '../desks/desk.ts';
import { addPictures, DISPATCHED, fillInstruction, openOrder, submit } from '../dispatch/orders.ts';
import { answerAll, fillJobCard, SUBMIT_QUESTION } from '../installation/forms.ts';
import { fillNewCustomer, openForm as openNewLead, pickType } from '../lead-capture/new-lead.ts';
import { openVisit } from '../site-visit/visit.ts';
import type { App } from '../support/app.ts';
import type { Backend } from '../support/backend.ts';
import { addPlans } from '../support/design-cards.ts';
import { chooseFiles, documentFile, pictureFile, PictureList } from '../support/files.ts';
import { LeadList } from '../support/lead-list.ts';
import { openFrame } from '../support/planner.ts';
import { ProductCard } from '../support/product-card.ts';

/** The id of the lead or design in the paths that contain one. */
export const ID = '7001';

/** What a user reads whose step comes after the lead has moved. */
export const MOVED_ON = 'This lead has moved on';

type Tap = () => Promise<void>;

export interface WriteKind {
  /** Opens the form and fills it in. Gives the lead, and a tap that sends it and answers its questions. */
  make: (app: App, backend: Backend) => Promise<{ lead: LeadInfo; tap: Tap }>;
  /** The operation that stores the write. */
  operation: string;
  /** How many records of this write there are: one, once it is stored. */
  count: (backend: Backend, lead: LeadInfo) => number;
  /** For records of which a site can have several: adds a colleague's, right after the user's own. */
  addTheirs?: (backend: Backend, lead: LeadInfo) => void;
  /** What the user reads once the write is stored. Nothing if the form only closes. */
  says?: string | RegExp;
  /**
   * For a write that moves the lead to another stage, or out of the workflow: what the user reads whose
   * step comes next.
   */
  moves?: string;
  /** The write adds a record beside the lead, which is possible in any stage, but not for a lost lead. */
  isBeside?: boolean;
  /** The write can be stored whatever has happened to the lead. */
  restsOnNothing?: boolean;
  /** Other steps don't wait for this write, since the design platform stores it, or since it is a file. */
  isApart?: boolean;
  /** A second write does no harm: it replaces the first one, or can stand beside it. */
  mayRepeat?: boolean;
  /** The write belongs to no lead, or its lead doesn't exist yet. */
  hasNoLead?: boolean;
  /** The app tells failures of this write in a dialog. */
  alerts?: boolean;
  /** The services can't tell whether it is stored, so the app asks before it sends it again. */
  asks?: boolean;
}

/** Counts an update on the lead: by its rows in the history, if the lead has its values. */
export const onLead =
  (values: Partial<LeadInfo>, activity = values.LAST_UPDATE_ACTIVITY) =>
  (backend: Backend, { SITE_ID }: LeadInfo) => {
    const lead = backend.lead(SITE_ID);
    const isThere = Object.entries(values).every(([name, value]) => Reflect.get(lead!, name) === value);
    const steps = backend.store.history.filter(
      (step) => step.SITE_ID === SITE_ID && step.LAST_UPDATE_ACTIVITY === activity,
    );
    return isThere ? (activity ? steps.length : 1) : 0;
  };

const anOrder = ({ store }: Backend) => seedOrder(store, { OWNER: 'P1012', VERTICAL: 'DEALER' }).lead;

const onDesign =
  (values: Partial<DesignProject>) =>
  ({ store }: Backend, { SITE_ID }: LeadInfo) =>
    projects(store).filter((project) =>
      Object.entries({ ...values, customerId: SITE_ID }).every(
        ([name, value]) => Reflect.get(project, name) === value,
      ),
    ).length;

const RM_PLAN = Object.fromEntries(Object.keys(RM_FIELDS).map((field) => [field, 'Oak']));

const SMALL = { PROJECT_TYPE: 'Small Order', TYPE_OF_SITE: 'Apartment', COMPLETE_SITE_ADDRESS_YN: 'YES' };

const instruct =
  (form: string): WriteKind['make'] =>
  async (app, backend) => {
    const lead = await openOrder({ app, backend }, 'SUPERVISOR', ['debit', 'readiness']);
    await app.step(form).click();
    await fillInstruction(app);
    return { lead, tap: () => submit(app) };
  };

async function submitForm(app: App): Promise<void> {
  await app.button('Submit Form').click();
  await app.answer(SUBMIT_QUESTION, 'YES');
}

const MISC_ORDERED = 'Misc Order Details Captured Successfully !';

async function openMiscOrder(app: App, backend: Backend): Promise<LeadInfo> {
  const lead = backend.addLead({ CURRENT_STAGE: 'INSTALLATION' });
  await app.signIn('SUPERVISOR');
  await app.openLead('CreateMiscOrderPage', lead);
  const card = new ProductCard(app, 1);
  await card.fill('Shutter');
  await card.attach('gap.png');
  await app.field('Dealer').check();
  return lead;
}

/** A step on a supervisor's detail that asks a question before it is sent. */
const moveOn =
  (seed: (backend: Backend) => LeadInfo, screen: string, button: string): WriteKind['make'] =>
  async (app, backend) => {
    const lead = { ...seed(backend) };
    await app.signIn('SUPERVISOR');
    await app.openLead(screen, lead);
    const tap = async () => {
      await app.button(button).click();
      await app.answer(/^Do you want to/, 'YES');
    };
    return { lead, tap };
  };

/** Stores a copy of the newest row, with what a colleague has entered. */
const afterOwn =
  <Row>(
    rowsOf: (store: Store, lead: LeadInfo) => Row[],
    theirs: (own: Row) => Partial<Row>,
  ): WriteKind['addTheirs'] =>
  ({ store }, lead) => {
    const rows = rowsOf(store, lead);
    const own = rows.at(-1)!;
    rows.push({ ...own, ...theirs(own) });
  };

export const addTheirComment = afterOwn(
  ({ comments }) => comments,
  ({ COMMENT_DETAILS: own }) => ({
    COMMENT_DETAILS: {
      ...own,
      COMMENT_BODY: `Their ${own.COMMENT_BODY}`,
      ATTACHMENT_URL: own.ATTACHMENT_URL.map((link) => `${link}-theirs.png`),
    },
  }),
);

export const addTheirVisit = afterOwn(visitPlans, ({ VISIT_ID }) => ({
  VISIT_ID: Number(VISIT_ID) + 1,
  VISIT_TIME_FROM: '18:00:00',
  VISIT_TIME_TO: '19:00:00',
}));

export const addTheirOrder = afterOwn(storedOrders, ({ MISC_ORDER_ID, PRODUCT }) => ({
  MISC_ORDER_ID: MISC_ORDER_ID + 1,
  PRODUCT: PRODUCT.map((line) => ({ ...line, PRODUCT_NAME: 'Handle' })),
}));

const addTheirDesign: WriteKind['addTheirs'] = ({ store }, lead) =>
  void addProject(store, lead, { name: 'Theirs' });

export const commentsOf = ({ store }: Backend, { SITE_ID }: LeadInfo) =>
  store.comments.filter(({ COMMENT_DETAILS }) => COMMENT_DETAILS.BLOCK_ID === SITE_ID).length;

async function openDocuments(app: App, lead: LeadInfo): Promise<void> {
  await app.signIn('DESIGNER');
  await app.open('LeadDocumentsPage', { param: lead.SITE_ID, param1: 'DESIGN', param2: lead.AGENT_CODE });
  await app.tab('RORI Drawing').click();
  await app.settle();
}

/** Chooses a file, and from the second tap on tries again with the one that was not sent. */
export function sendingFile(app: App, choose: Tap): Tap {
  let isChosen = false;
  return async () => {
    if (isChosen) return app.button('Try again to send').click();
    isChosen = true;
    return choose();
  };
}

const askQuery: WriteKind['make'] = async (app, backend) => {
  const lead = seedQueriedLead(backend.store, { CURRENT_STAGE: 'ORDER_LOGGING' });
  backend.store.comments = [];
  await app.signIn('DESIGNER');
  await app.open('LeadQueriesPage', { from: 'orderlogging', leadInfo: { ...lead } });
  await app.field('Query').fill('Which hob?');
  let isAsked = false;
  const tap = async () => {
    await app.button('Send').click();
    if (!isAsked) await app.answer('you are giving your consent', 'YES');
    isAsked = true;
  };
  return { lead: { ...lead }, tap };
};

const NEW_CUSTOMER = '9000000001';

const captureLead: WriteKind['make'] = async (app, backend) => {
  await openNewLead(app);
  await fillNewCustomer(app);
  await pickType(app, 'Vanity', '1');
  return { lead: backend.addLead(), tap: () => app.button('Submit').click() };
};

export const visitsTo = ({ store }: Backend, { SITE_ID }: LeadInfo) =>
  visitPlans(store).filter((visit) => visit.SITE_ID === SITE_ID).length;

const planVisit =
  (screen: string, reason: string, CURRENT_STAGE: LeadInfo['CURRENT_STAGE']): WriteKind['make'] =>
  async (app, backend) => {
    const lead = backend.addLead({ CURRENT_STAGE });
    await app.signIn('SUPERVISOR');
    await app.openLead(screen, lead);
    if (screen === 'PlanSiteVisitPage') await app.button('Select Reason').click();
    await app.field(reason).check();
    await app.field('First Half').check();
    await app.pickDate('Schedule Site Visit Date', day(1));
    const tap = async () => {
      await app.button('Submit').click();
      await app.answer('Do you want to plan this visit?', 'YES');
    };
    return { lead, tap };
  };

const VISIT_PLANNED = 'Visit has been planned for this site successfully.';

export const WRITES: Record<string, WriteKind> = {
  'a new customer': {
    make: captureLead,
    operation: 'create_customerdetails',
    count: ({ store }) => Number(store.customers.has(NEW_CUSTOMER)),
    says: 'Lead has been captured successfully',
    hasNoLead: true,
  },
  'a new lead': {
    make: captureLead,
    operation: 'create_lead',
    count: ({ store }) => store.leads.filter(({ CUST_ID }) => CUST_ID === NEW_CUSTOMER).length,
    says: 'Lead has been captured successfully',
    hasNoLead: true,
  },
  'a cross lead': {
    make: async (app, backend) => {
      const lead = backend.addLead();
      await app.signIn('DESIGNER');
      await app.open('CrossLeadPage');
      await app.tab('Existing').click();
      await app.field('Site Id').fill(lead.SITE_ID);
      await app.field('Send Lead To').selectOption('MARVO');
      return { lead, tap: () => app.button('Submit').click() };
    },
    operation: 'sendcross_lead',
    count: ({ store }) => crossLeads(store).length,
    says: 'Lead has been captured successfully',
    restsOnNothing: true,
    alerts: true,
    asks: true,
  },
  'a site address': {
    make: async (app, backend) => {
      const lead = backend.addLead({ COMPLETE_SITE_ADDRESS_YN: 'YES' });
      await app.signIn('DESIGNER');
      await app.openLead('SiteAddressPage', lead, { leadOwnerDesignation: lead.OWNER_GROUP });
      await app.field('City').fill('Satara');
      return { lead, tap: () => app.button('Submit').click() };
    },
    operation: 'POST add_siteaddress',
    count: (backend, { SITE_ID }) =>
      Number(backend.lead(SITE_ID)?.COMPLETE_SITE_ADDRESS?.includes('Satara') ?? false),
    says: 'Ongoing Sites',
  },
  'the customer of a lead': {
    make: async (app, backend) => {
      const [other, lead] = [backend.addLead(), backend.addLead()];
      await app.signIn('DESIGNER');
      await app.openLead('LeadCaptureDetailPage', lead);
      await app.tab('View Details').click();
      const tap = async () => {
        await app.button('Edit Phone Number').click();
        await app.field('Phone Number').fill('');
        await app.field('Phone Number').fill(other.CUST_ID);
        await app.button('Confirm', app.overlay).click();
        await app.answer('Are you sure you want to change the phone no', 'Yes');
      };
      return { lead: { ...lead, EMAIL: other.EMAIL }, tap };
    },
    operation: 'update_zivav_lead',
    count: (backend, { SITE_ID, EMAIL }) => Number(backend.lead(SITE_ID)?.EMAIL === EMAIL),
    says: 'Customer Mob No Updated Successfully.',
  },
  'a favourite': {
    make: async (app, backend) => {
      const lead = backend.addLead({ CURRENT_STAGE: 'DISPATCH' });
      await app.signIn('SUPERVISOR');
      await app.open('DispatchListPage');
      return { lead, tap: () => new LeadList(app).act(lead.SITE_ID, 'Add to favourites') };
    },
    operation: 'favourites_update',
    count: ({ store }, { SITE_ID }) => store.favourites.filter(({ siteId }) => siteId === SITE_ID).length,
    says: 'Lead added to favorite list.',
    restsOnNothing: true,
  },
  'a site visit': {
    make: async (app, backend) => {
      const lead = await openVisit(app, backend, { CUSTOMER_AGE: 41 });
      await app.field('Type Of Site').selectOption('Bungalow');
      return { lead, tap: () => app.button('Save').click() };
    },
    operation: 'update_site',
    count: onLead({ TYPE_OF_SITE: 'Bungalow', LAST_UPDATE_ACTIVITY: 'SITES_TYPE_SUBMITTED' }),
    says: 'Data Saved Successfully.',
  },
  'the move to design': {
    make: async (app, backend) => {
      const lead = await openVisit(app, backend, { ...SMALL, CUSTOMER_AGE: 41 });
      const tap = async () => {
        await app.button('Initiate Design').click();
        await app.answer('Do you still want to move this lead to Design stage?', 'YES');
      };
      return { lead, tap };
    },
    operation: 'update_site',
    count: onLead({ CURRENT_STAGE: 'DESIGN' }, 'INITIATE_DESIGN'),
    says: 'The lead has been moved to design stage.',
    moves: MOVED_ON,
  },
  'the first contact': {
    make: async (app, backend) => {
      const lead = backend.addLead();
      await app.signIn('DESIGNER');
      await app.openLead('LeadCaptureDetailPage', lead);
      await app.pickDate('Site Visit Date', day(5));
      return { lead, tap: () => app.button('Save').click() };
    },
    operation: 'update_site',
    count: onLead({ SCHEDULED_DATE: day(5) }, 'FOLLOWUP_DATE_UPDATE'),
    says: 'Data Saved Successfully.',
  },
  "a customer's name": {
    make: async (app, backend) => {
      const lead = backend.addLead();
      await app.signIn('DESIGNER');
      await app.openLead('LeadCaptureDetailPage', lead);
      await app.tab('View Details').click();
      await app.button('Edit Billing Name').click();
      await app.field('Billing Name').fill('Rao & Sons');
      return { lead, tap: () => app.button('Submit').click() };
    },
    operation: 'update_customerdetails',
    count: onLead({ BILLING_NAME: 'Rao & Sons' }),
    says: 'Customer Detail Updated Successfully.',
  },
  'a design': {
    make: async (app, backend) => {
      const lead = await openDesign(app, backend, QUOTED);
      await app.field('Kitchen Size').fill('110');
      return { lead, tap: () => app.button('Save').click() };
    },
    operation: 'update_site',
    count: onLead({ KITCHEN_SIZE: '110', LAST_UPDATE_ACTIVITY: 'KITCHEN_SIZE_SUBMITTED' }),
    says: 'Data Saved Successfully.',
  },
  'a declined advance': {
    make: async (app, backend) => {
      const lead = await openDesign(app, backend);
      const tap = async () => {
        await app.button('No').click();
        await app.answer('Advance Amount Collected will be updated as NO.', 'OK');
      };
      return { lead, tap };
    },
    operation: 'update_sitepayment',
    count: onLead({ ADVANCE_AMOUNT_COLLECTED_YN: 'NO' }),
    says: 'Advance amount collection updated successfully',
  },
  'a collected advance': {
    make: async (app, backend) => {
      const lead = await openDesign(app, backend);
      await app.button('Yes').click();
      const popover = app.page.locator('page-amount-collected-modal');
      await app.field('UTR/Cheque No./Cash', popover).fill('Cash');
      await app.button('₹ 50,000', popover).click();
      return { lead, tap: () => app.button('Submit', popover).click() };
    },
    operation: 'update_sitepayment',
    count: onLead({ ADVANCE_AMOUNT_COLLECTED_YN: 'YES', ADVANCE_AMOUNT_RECEIVED: '50000' }),
    says: 'Advance amount collection updated successfully',
  },
  'the way to the design centre': {
    make: async (app, backend) => {
      const lead = seedDesignLead(backend.store, QUOTED);
      await app.signIn('DESIGNER');
      await app.openLead('DcValidationPage', lead);
      await app.pickDate('Expected Site Ready Date', day(30));
      await app.field('Normal Order').check();
      await app.field('Remarks').fill('Island');
      return { lead: { ...lead }, tap: () => app.button('Submit To DC').click() };
    },
    operation: 'create_workflow',
    count: onLead({ OWNER_GROUP: 'DC' }, 'DC_VALIDATION'),
    says: 'You have submitted to DC.',
  },
  'a lost lead': {
    make: async (app, backend) => {
      const lead = backend.addLead();
      await app.signIn('DESIGNER');
      await app.open('LeadCaptureListPage');
      const list = new LeadList(app);
      await list.act(lead.SITE_ID, 'Move to lost');
      await app.overlay.getByRole('combobox').selectOption('Duplicate lead');
      await app.overlay.getByRole('textbox').fill('Entered twice');
      return { lead, tap: () => app.button('Submit', app.overlay).click() };
    },
    operation: 'update_site',
    count: onLead({ STATUS: 'LOST' }, 'LOST_STATUS_UPDATE'),
    says: 'Lead Moved To Lost Successfully.',
    moves: 'This lead has been lost',
  },
  'a lost lead of an RM user': {
    make: async (app, backend) => {
      const lead = backend.addLead({ CREATED_BY: 'P1005' });
      await app.signIn('RM');
      await new LeadList(app).act(lead.SITE_ID, 'Move to lost');
      await app.overlay.getByRole('combobox').selectOption('Price not agreed');
      await app.overlay.getByRole('textbox').fill('Too dear');
      return { lead, tap: () => app.button('Submit', app.overlay).click() };
    },
    operation: 'update_rm_site',
    count: onLead({ STATUS: 'LOST' }),
    says: 'Lead Moved To Lost Successfully.',
    moves: 'This lead has been lost',
  },
  'the move to dispatch': {
    make: moveOn(
      ({ store }) => seedKitchen(store, ['instruction', 'readiness']),
      'ManufacturingDetailPage',
      'Initiate Dispatch',
    ),
    operation: 'update_site',
    count: onLead({ CURRENT_STAGE: 'DISPATCH' }, 'INITIATE_DISPATCH'),
    says: 'The lead has been moved to dispatch stage.',
    moves: MOVED_ON,
  },
  'a delivery': {
    make: async (app, backend) => {
      const lead = await openOrder({ app, backend }, 'SUPERVISOR', [], DISPATCHED);
      await app.step('Take Delivery').click();
      await addPictures(app, 'boxes.png');
      await app.field('Green').fill('7');
      return { lead, tap: () => submit(app) };
    },
    operation: 'create_dispatchdetails',
    count: ({ store }, { SITE_ID }) => deliveriesOf(store, SITE_ID).length,
    says: 'Take Delivery Form Has Been Submitted Successfully.',
    isBeside: true,
  },
  'a dispatch instruction': {
    make: instruct('Dispatch Instruction'),
    operation: 'createPaymentDetails',
    count: ({ store }, { SITE_ID }) =>
      paymentRows(store).filter((row) => row.SITE_ID === SITE_ID && row.ADDRESS).length,
    says: 'Dispatch Instruction Data Captured Successfully.',
    isBeside: true,
  },
  'a dispatch instruction 1': {
    make: instruct('Dispatch Instruction 1'),
    operation: 'POST disaptchInsOne',
    count: ({ store }, { SITE_ID }) => instructionsOf(store, SITE_ID).length,
    says: 'Dispatch Instruction One Data Captured Successfully.',
    isBeside: true,
  },
  'a readiness form': {
    make: async (app, backend) => {
      const lead = backend.addLead({ CURRENT_STAGE: 'ORDER_LOG' });
      seedReadiness(backend.store, lead);
      await app.signIn('SUPERVISOR');
      await app.openLead('SiteReadinessFormPage', lead, { projectType: lead.PROJECT_TYPE });
      await app.field('Remarks').fill('Dry');
      return { lead, tap: () => app.button('Save').click() };
    },
    operation: 'add_sitereadinessform',
    count: (backend) => backend.sent('add_sitereadinessform').length,
    says: 'Data Saved Successfully.',
    isBeside: true,
  },
  'site work': {
    make: async (app, backend) => {
      const lead = backend.addLead({ CURRENT_STAGE: 'INSTALLATION' });
      await app.signIn('SUPERVISOR');
      await app.openLead('SiteWorkDetailsPage', lead);
      await app.pickDate('Material Checking Done', day());
      return { lead, tap: () => app.button('Save').click() };
    },
    operation: 'create_siteworkdetails',
    count: ({ store }, { SITE_ID }) => doneBySite(store).get(SITE_ID)?.length ?? 0,
    says: 'Site work details captured successfully.',
    isBeside: true,
  },
  'the second phase': {
    make: moveOn(
      (backend) => {
        const lead = backend.addLead({ CURRENT_STAGE: 'INSTALLATION', ...closingOn(day(3)) });
        seedSiteWork(backend.store, lead, WORK_OF.phaseTwo);
        return lead;
      },
      'InstallationStageDetailPage',
      'Initiate Phase 2',
    ),
    operation: 'update_site',
    count: onLead({ INSTALLATION_PHASE: 'INSTALLATION_PHASE_2' }),
    says: 'The lead has been moved to installation phase 2 stage.',
  },
  'a QC form': {
    make: async (app, backend) => {
      const lead = seedInstalledSite(backend.store);
      await app.signIn('SUPERVISOR');
      await app.openLead('QualityCheckPage', lead);
      await answerAll(app);
      return { lead: { ...lead }, tap: () => app.button('Submit Form').click() };
    },
    operation: 'POST qc_form',
    count: ({ store }, { SITE_ID }) => Number(qcForms(store).has(SITE_ID)),
    says: 'QC form has been submitted successfully.',
  },
  'a job card': {
    make: async (app, backend) => {
      const lead = seedInstalledSite(backend.store);
      await app.signIn('SUPERVISOR');
      await app.openLead('InstallationJobCardPage', lead);
      await fillJobCard(app);
      return { lead: { ...lead }, tap: () => submitForm(app) };
    },
    operation: 'create_ijcform',
    count: ({ store }, { SITE_ID }) => Number(jobCards(store).has(SITE_ID)),
    says: 'Installation job card form has been submitted successfully.',
  },
  'a job completion form': {
    make: async (app, backend) => {
      const lead = seedInstalledSite(backend.store);
      await app.signIn('SUPERVISOR');
      await app.openLead('JobCompletionPage', lead);
      await new PictureList(app, 'Upload JCF Form').choose(documentFile('signed.pdf'));
      return { lead: { ...lead }, tap: () => submitForm(app) };
    },
    operation: 'create_jc_form',
    count: (backend) => backend.sent('create_jc_form').length,
    says: 'Job completion form has been submitted successfully.',
    asks: true,
  },
  'a closed site': {
    make: moveOn(({ store }) => seedClosableSite(store), 'SiteClosureDetailPage', 'Close Site'),
    operation: 'update_site',
    count: onLead({ CURRENT_STAGE: 'CLOSED' }, 'SITE_CLOSED'),
    says: 'The lead has been closed successfully.',
    moves: MOVED_ON,
  },
  'a closed service': {
    make: async (app, backend) => {
      const seed = () => {
        const lead = backend.addLead({ CURRENT_STAGE: 'IN_SERVICE' });
        seedImageList(backend.store, lead, 'NON_SERVICE_APPROVAL_DOCUMENT', ['floor-plan']);
        return lead;
      };
      const made = await moveOn(seed, 'ServiceDetailPage', 'Close Service')(app, backend);
      await app.field('No').check();
      await app.field('Add Reason for Non-Service').fill('Moved abroad');
      return made;
    },
    operation: 'update_site',
    count: onLead({ CURRENT_STAGE: 'CLOSED_SERVICE' }, 'CLOSED_SERVICE'),
    says: 'The service has been closed successfully.',
    moves: MOVED_ON,
  },
  'a misc order': {
    make: async (app, backend) => {
      const lead = await openMiscOrder(app, backend);
      return { lead, tap: () => app.button('Submit').click() };
    },
    operation: 'add_miscorderdetails',
    addTheirs: addTheirOrder,
    count: ({ store }, { SITE_ID }) => ordersOfSite(store, SITE_ID).length,
    says: MISC_ORDERED,
    isBeside: true,
  },
  'the evidence of a misc order': {
    isApart: true,
    make: async (app, backend) => {
      const lead = await openMiscOrder(app, backend);
      let isOrdered = false;
      const tap = async () => {
        if (isOrdered) {
          await app.answer(MISC_ORDERED, 'OK');
          return app.button('Try again to send').click();
        }
        isOrdered = true;
        return app.button('Submit').click();
      };
      return { lead, tap };
    },
    operation: 'addComment',
    addTheirs: addTheirComment,
    count: ({ store }, { SITE_ID }) =>
      store.comments.filter(({ COMMENT_DETAILS: { BLOCK_ID } }) => BLOCK_ID === SITE_ID).length,
    isBeside: true,
  },
  'a corrected misc order': {
    make: async (app, backend) => {
      const lead = backend.addLead({ CURRENT_STAGE: 'INSTALLATION' });
      const { MISC_ORDER_ID: miscId } = seedMiscOrder(backend.store, lead, 'ILF_REFFERED_BACK');
      await app.signIn('SUPERVISOR');
      const currentStatus = 'ILF_REFFERED_BACK';
      await app.openLead('MiscOrderDetailPage', lead, { miscId, currentStatus });
      const card = new ProductCard(app, 1);
      await card.toggle();
      await card.switchEditing();
      await card.field('Color').fill('Sage');
      const tap = async () => {
        await app.button('Submit Order').click();
        await app.answer('You have made changes to the form.', 'YES');
      };
      return { lead, tap };
    },
    operation: 'edit_miscorderdetails',
    count: ({ store }, { SITE_ID }) => ordersOfSite(store, SITE_ID)[0]?.REVERTED_QUERIES ?? 0,
    says: 'Misc Details Updated Successfully.',
    restsOnNothing: true,
  },
  'a 70% payment': {
    make: async (app, backend) => {
      const lead = seedBooking(backend.store);
      await app.signIn('DESIGNER');
      await app.openLead('SeventyPercentPaymentPage', lead, { from: 'customer', agentCode: lead.AGENT_CODE });
      await app.pickDate('Payment Date', day());
      await app.field('Amount').fill('90000');
      return { lead, tap: () => app.button('Submit').click() };
    },
    operation: 'createPaymentDetails',
    count: ({ store }, { SITE_ID }) => paymentRows(store).filter((row) => row.SITE_ID === SITE_ID).length,
    says: 'Payment Detail Captured Successfully.',
    isBeside: true,
  },
  'the referrals of a customer': {
    make: async (app, backend) => {
      const lead = seedBooking(backend.store);
      await app.signIn('DESIGNER');
      await app.openLead('KitchenBookingDetailPage', lead);
      await app.button('Customer Referrals').click();
      await app.field('Name').first().fill('Asha Rao');
      await app.field('Phone No').first().fill('9822011111');
      return { lead, tap: () => app.button('Submit References').click() };
    },
    operation: 'POST customer_referrals',
    count: ({ store }, { SITE_ID }) => referralsOf(store, SITE_ID, 'BOOK_KITCHEN').length,
    says: 'Referral Details Captured Successfully.',
    isBeside: true,
  },
  'the type of an order': {
    make: async (app, backend) => {
      const { lead } = seedApproval(backend.store);
      await app.signIn('DNO');
      await app.openLead('DnoApprovalDetailPage', lead);
      await app.field('N/A').check();
      return { lead, tap: () => app.button('Submit ETO Order Type').click() };
    },
    operation: 'update_zivav_lead',
    count: onLead({ ETO_ORDER_TYPE: 'N/A' }),
    says: 'ETO order type Updated Successfully.',
  },
  'a design for the planning team': {
    make: async (app, backend) => {
      const { lead } = seedApproval(backend.store, { SITE_ID: ID });
      await app.signIn('DNO');
      await app.openLead('DnoApprovalDetailPage', lead);
      return { lead, tap: () => app.button('Send').click() };
    },
    operation: `upload/${ID}`,
    count: (backend) => backend.sent(`upload/${ID}`).length,
    says: 'Design details sent to planning team Successfully.',
    asks: true,
    isApart: true,
  },
  'a return to the designer': {
    make: async (app, backend) => {
      const { lead } = seedApproval(backend.store);
      await app.signIn('DNO');
      await app.openLead('DnoApprovalDetailPage', lead);
      const tap = async () => {
        await app.button('Back To Designer').click();
        await app.page.getByPlaceholder('Please enter remarks').fill('Too wide');
        await app.answer('Send site back to designer?', 'YES');
        await app.answer('You are transferring control to Designer.', 'YES');
      };
      return { lead, tap };
    },
    operation: 'create_workflow',
    count: onLead({ OWNER_GROUP: 'DESIGNER' }, 'QUERIES'),
    says: 'Site is moved back to designer',
  },
  'the dates of an order': {
    make: async (app, backend) => {
      const lead = anOrder(backend);
      await openSite(app, 'ORDER_LOGGING_EXECUTIVE', lead);
      await app.pickDate('OL Overdue Date', day(-1));
      return { lead, tap: () => app.button('Save OL Overdue Date').click() };
    },
    operation: 'ol_update_site',
    count: onLead({ OL_OVERDUE_DATE_FORMATED: day(-1) } as Partial<OlDeskRow>),
    says: 'Overdue Date Submitted Successfully.',
  },
  'a quotation for the ERP': {
    make: async (app, backend) => {
      const lead = anOrder(backend);
      await openSite(app, 'ORDER_LOGGING_EXECUTIVE', lead);
      return { lead, tap: () => app.button('Send To S4').click() };
    },
    operation: 'sap/s4',
    count: onLead({ SEND_TO_S4_CLICKED: true } as Partial<OlDeskRow>),
    says: 'Please wait for backend verification to complete.!!',
    isApart: true,
  },
  'a quotation of the older ERP': {
    make: async (app, backend) => {
      const lead = anOrder(backend);
      await openSite(app, 'ORDER_LOGGING_EXECUTIVE', lead);
      await app.field('SAP B1 Quotation No').fill('5001');
      return { lead, tap: () => app.button('Submit Quotation No').click() };
    },
    operation: 'api/sap',
    count: onLead({ SAP_B1_QUOTATION_NO: '5001' } as Partial<OlDeskRow>),
    says: 'Please wait for backend verification to complete.!!',
    isApart: true,
  },
  'the materials of a kitchen': {
    make: async (app, backend) => {
      const lead = seedDesignLead(backend.store);
      await app.signIn('DESIGNER');
      backend.answerNext('get_rm_planning_values', { USER_DATA: [RM_PLAN] });
      await app.openLead('RmPlanningPage', lead);
      return { lead, tap: () => app.button('Save').click() };
    },
    operation: 'create_RMplanning',
    count: onLead({ RM_PLANNING_YN: 'YES' }),
    says: 'RM Planning Saved Successfully',
    isApart: true,
  },
  'a drawn design': {
    make: async (app, backend) => {
      const lead = backend.addLead({ CURRENT_STAGE: 'DESIGN' });
      const planner = await openFrame(app, lead);
      let drawn = 0;
      const tap = async () => {
        await planner.page.getByLabel('Design name').fill(`Drawn ${++drawn}`);
        await planner.press('Save');
      };
      return { lead, tap };
    },
    operation: 'POST api/projects',
    addTheirs: addTheirDesign,
    count: onDesign({}),
    restsOnNothing: true,
    isApart: true,
  },
  'a finalized design': {
    make: async (app, backend) => {
      const lead = leadWithPlans(backend, 1);
      const cards = await openDesigns(app, lead);
      const tap = async () => {
        // Between two taps, the list may have been read again, and show the design as finalized.
        await cards
          .card('Plan 1')
          .getByRole('button', { name: /finalized/i })
          .click();
        const question = app.page.locator('app-dialog', { hasText: 'finalize this design' });
        await question.or(app.page.getByText('Plan 1 is already finalized.')).first().waitFor();
        if (await question.isVisible()) await app.answer('finalize this design', 'YES');
      };
      return { lead, tap };
    },
    operation: 'finalize',
    count: onDesign({ isFinalized: true }),
    says: /Plan 1 (design finalized successfully|is already finalized)\./,
    isApart: true,
  },
  'a renamed design': {
    make: async (app, backend) => {
      const lead = leadWithPlans(backend, 0);
      addPlans(backend, lead, 1, { id: ID });
      await (await openDesigns(app, lead)).tap('Plan 1');
      const dialog = app.page.locator('app-dialog', { hasText: 'Design Information' });
      await app.field('Design name', dialog).fill('Walnut');
      return { lead, tap: () => app.button('Update', dialog).click() };
    },
    operation: `PUT ${ID}`,
    count: onDesign({ name: 'Walnut' }),
    says: 'Notes updated successfully.',
    isApart: true,
  },
  'an unlocked design': {
    make: async (app, backend) => {
      const lead = leadWithPlans(backend, 0);
      addPlans(backend, lead, 1, { isLocked: true });
      const cards = await openDesigns(app, lead);
      return { lead, tap: () => cards.choose('Plan 1', 'Unlock project') };
    },
    operation: 'unlock',
    count: onDesign({ isLocked: false }),
    says: 'Design Plan 1 Unlocked successfully.',
    isApart: true,
  },
  'a deleted design': {
    make: async (app, backend) => {
      const lead = leadWithPlans(backend, 0);
      addPlans(backend, lead, 1, { id: ID });
      const cards = await openDesigns(app, lead);
      const tap = async () => {
        await cards.press('Plan 1', 'Delete design');
        await app.answer('Design Name - Plan 1', 'YES');
      };
      return { lead, tap };
    },
    operation: `DELETE ${ID}`,
    count: (backend, lead) => 1 - onDesign({})(backend, lead),
    says: 'Design Plan 1 deleted successfully.',
    isApart: true,
  },
  'a copied design': {
    make: async (app, backend) => {
      const lead = backend.addLead({ CURRENT_STAGE: 'DESIGN' });
      const cards = await openDesigns(app, leadWithPlans(backend, 1));
      await cards.choose('Plan 1', 'Copy design to another lead');
      await app.page.getByPlaceholder('Enter site ID').fill(lead.SITE_ID);
      await app.page.getByPlaceholder('Enter dealer/agent code').fill(lead.AGENT_CODE);
      await app.answer('Please enter a valid site id', 'Submit');
      // The dialog stays until the copy is stored.
      const dialog = app.page.locator('app-dialog', { hasText: 'confirm lead and design details' });
      return { lead, tap: () => app.button('Copy', dialog).click() };
    },
    operation: 'copy',
    addTheirs: addTheirDesign,
    count: onDesign({ name: 'Plan 1' }),
    says: 'Design copied successfully',
    restsOnNothing: true,
    isApart: true,
  },
  'a discussion note': {
    make: async (app, backend) => {
      const lead = backend.addLead();
      await app.signIn('DESIGNER');
      await app.openLead('LeadCaptureDetailPage', lead);
      await app.tab('Add Note').click();
      await app.button('Write a note').click();
      await app.field('Note').fill('Wants a bigger sink');
      return { lead, tap: () => app.button('Send').click() };
    },
    operation: 'ADD_COMMENT2',
    addTheirs: addTheirComment,
    count: commentsOf,
    says: 'Notes Added Successfully',
    restsOnNothing: true,
  },
  'a query': {
    make: askQuery,
    operation: 'ADD_COMMENT2',
    addTheirs: addTheirComment,
    count: commentsOf,
    says: 'Queries Raised Successfully !',
  },
  'the hand-over of a query': {
    make: askQuery,
    operation: 'create_workflow',
    count: onLead({ OWNER_GROUP: 'OL' }),
    says: 'Queries Raised Successfully !',
  },
  'a document': {
    isApart: true,
    make: async (app, backend) => {
      const lead = backend.addLead({ CURRENT_STAGE: 'DESIGN' });
      await openDocuments(app, lead);
      const choose = () => chooseFiles(app.button('Choose files'), documentFile('plan.pdf'));
      return { lead, tap: sendingFile(app, choose) };
    },
    operation: 'ADD_COMMENT2',
    addTheirs: addTheirComment,
    count: commentsOf,
    says: 'Document Added Successfully.',
    restsOnNothing: true,
  },
  'the deletion of a document': {
    make: async (app, backend) => {
      const lead = backend.addLead({ CURRENT_STAGE: 'DESIGN' });
      seedDocuments(backend.store, lead);
      await openDocuments(app, lead);
      const tap = async () => {
        await app.screen.getByRole('button', { name: /^Remove/ }).click();
        await app.answer('Are you sure you want to delete the image?', 'YES');
      };
      return { lead, tap };
    },
    operation: 'delete_document',
    count: (backend, lead) => 7 - commentsOf(backend, lead),
    says: 'Document Deleted Successfully.',
  },
  "a picture in a lead's list": {
    make: async (app, backend) => {
      const lead = backend.addLead();
      await app.signIn('DESIGNER');
      await app.openLead('LeadCaptureDetailPage', lead);
      const list = new PictureList(app, 'Reference Images');
      return { lead, tap: sendingFile(app, () => list.choose(pictureFile('wall.png'))) };
    },
    operation: 'POST image_uploaded',
    addTheirs: afterOwn(
      (store, { SITE_ID }) => readImageList(store, SITE_ID, 'LEAD_CREATION'),
      ({ IMAGE_PATH }) => ({ IMAGE_PATH: `${IMAGE_PATH}-theirs.png` }),
    ),
    count: ({ store }, { SITE_ID }) => readImageList(store, SITE_ID, 'LEAD_CREATION').length,
    says: '-wall-',
    restsOnNothing: true,
  },
  'a planned visit': {
    make: planVisit('PlanSiteVisitPage', 'Handover', 'DISPATCH'),
    operation: 'create_visitplanner',
    addTheirs: addTheirVisit,
    count: visitsTo,
    says: VISIT_PLANNED,
    restsOnNothing: true,
  },
  'a planned site check': {
    make: planVisit('SiteCheckVisitPage', 'RORI Marking', 'BOOK_KITCHEN'),
    operation: 'create_visitplanner',
    addTheirs: addTheirVisit,
    count: visitsTo,
    says: VISIT_PLANNED,
  },
  'the confirmation of a site check': {
    make: planVisit('SiteCheckVisitPage', 'RORI Marking', 'BOOK_KITCHEN'),
    operation: 'PUT test_update',
    count: onLead({}, 'SITE_CHECK_CONFIRM_BY_SUPERVISOR'),
    says: VISIT_PLANNED,
  },
  "a supervisor's half day": {
    make: async (app, backend) => {
      const lead = backend.addLead({ CURRENT_STAGE: 'DISPATCH', SQ_NAME: 'Zubin Contractor-Wardrobe' });
      await app.signIn('SUPERVISOR');
      await app.openFromMenu('My Planner');
      await app.expectScreen('MyPlannerWeekPage');
      await app.field('Search').fill('zubin');
      await app.button('Plan a visit').click();
      await app.field('Select Reason Of Visit').selectOption('Handover');
      await app.field('First Half').check();
      return { lead, tap: () => app.button('Submit').click() };
    },
    operation: 'create_visitplanner',
    addTheirs: addTheirVisit,
    count: visitsTo,
    says: 'Visit has been planned for Self Successfully',
    restsOnNothing: true,
    alerts: true,
  },
  'a changed visit': {
    make: async (app, backend) => {
      const lead = backend.addLead({ CURRENT_STAGE: 'DISPATCH' });
      visitPlans(backend.store).splice(0);
      const [SUPERVISOR_ID, today] = ['P1002', day()];
      addPlan(backend.store, {
        SITE_ID: lead.SITE_ID,
        SUPERVISOR_ID,
        CREATED_BY: SUPERVISOR_ID,
        VISIT_TYPE: 'SELF_VISIT',
        SUPERVISOR_VISIT_REASON: 'Handover',
        CARPENTER_VISIT_DONE: [
          {
            CARPENTER_ASSIGNED: '',
            HELPER_ASSIGNED: '',
            VISIT_DATE_FROM: today,
            VISIT_DATE_TO: today,
            ...HALF_DAYS['First Half'],
          },
        ],
      });
      await app.signIn('SUPERVISOR');
      await app.openFromMenu('My Planner');
      await app.button('Edit').click();
      await app.field('Second Half').check();
      return { lead, tap: () => app.button('Submit').click() };
    },
    operation: 'create_visitplanner',
    count: ({ store }, { SITE_ID }) =>
      visitPlans(store).filter((visit) => visit.SITE_ID === SITE_ID && visit.VISIT_TIME_TO === '18:00:00')
        .length,
    says: 'Visit has been planned for Self Successfully',
    restsOnNothing: true,
    alerts: true,
  },
  "a carpenter's slot": {
    make: async (app, backend) => {
      const lead = backend.addLead({ CURRENT_STAGE: 'DISPATCH' });
      await app.signIn('SUPERVISOR');
      await app.openLead('AssignCarpenterPage', lead, { from: 'service' });
      const carpenter = app.screen.getByRole('region', { name: 'Joseph Fernandes' });
      await app.button('Next week', carpenter).click();
      await app.settle();
      await carpenter.getByRole('checkbox').first().check();
      await app.field('Visit Reason').selectOption('Service');
      const tap = async () => {
        await app.button('Submit').click();
        await app.answer('Do you want to plan this visit for carpenter?', 'YES');
      };
      return { lead, tap };
    },
    operation: 'create_visitplanner',
    count: visitsTo,
    says: 'Visit has been planned successfully.',
    restsOnNothing: true,
    alerts: true,
  },
  'a deleted visit': {
    make: async (app, backend) => {
      const lead = backend.addLead({ CURRENT_STAGE: 'DISPATCH' });
      const plans = visitPlans(backend.store);
      plans.splice(0);
      seedCarpenterVisit(backend.store, lead, { daysFromNow: 0 });
      await app.signIn('SUPERVISOR');
      await app.openFromMenu('My Planner');
      const tap = async () => {
        await app.button('Delete').click();
        await app.answer('Are you sure you want to delete', 'Delete');
      };
      return { lead, tap };
    },
    operation: 'delete_planner',
    count: (backend, lead) => 1 - visitsTo(backend, lead),
    says: 'No visits are planned for this day.',
    restsOnNothing: true,
    alerts: true,
  },
  'a carpenter': {
    make: async (app, backend) => {
      await app.signIn('SUPERVISOR');
      await app.open('CreateCarpenterPage');
      await fillCarpenter(app, '9876501234');
      await addProof(app, 'aadhar.pdf');
      await app.button('Next').click();
      await fillHelper(app);
      await addProof(app, 'pan.pdf');
      return { lead: backend.addLead(), tap: () => app.button('Submit').click() };
    },
    operation: 'add_carpenter',
    count: ({ store }) => roster(store).filter((row) => row.CARPENTER_MOBILE === '9876501234').length,
    says: CARPENTER_SAVED,
    hasNoLead: true,
  },
};
