// Each kind of write of the administrator build, as `writes.ts` has them for the field app.
import { paymentRows } from '../../backend/areas/book-kitchen/payment-details.ts';
import { crossLeads } from '../../backend/areas/lead-capture/new-leads.ts';
import { visitPlans } from '../../backend/areas/planner/visit-plans.ts';
import { day } from '../../backend/dates.ts';
import type { Stage } from '../../src/services/records/leads/lead.ts';
import { CAPTURED, fillLead, openLeadForm, submitDate, submitLead } from '../admin/lead-capture/steps.ts';
import type { App } from '../support/app.ts';
import type { Backend } from '../support/backend.ts';
import { chooseFiles, pictureFile } from '../support/files.ts';
import { VisitPlanner } from '../support/visit-planner.ts';
import {
  addTheirComment,
  addTheirVisit,
  commentsOf,
  onLead,
  sendingFile,
  MOVED_ON,
  type WriteKind,
} from './writes.ts';

async function openSite(app: App, backend: Backend, screen: string, CURRENT_STAGE: Stage, more = {}) {
  const param1 = backend.addSite({ CURRENT_STAGE });
  await app.signInAsAdmin();
  await app.open(screen, { param1, ...more });
  await app.idle();
  return backend.lead(param1.SITE_ID)!;
}

export const ADMIN_WRITES: Record<string, WriteKind> = {
  'a new site': {
    make: async (app, backend) => {
      await app.signInAsAdmin();
      await openLeadForm(app, 'Add Lead');
      await fillLead(app, 'Website');
      return { lead: backend.addLead(), tap: () => submitLead(app) };
    },
    operation: 'ADD_SITE',
    count: ({ store }) => store.leads.filter(({ CUST_ID }) => CUST_ID === '9876543210').length,
    says: CAPTURED,
    hasNoLead: true,
  },
  'the way to the site visit': {
    make: async (app, backend) => {
      const lead = await openSite(app, backend, 'ScheduleSiteVisitPage', 'LEAD_CREATION');
      return { lead, tap: () => submitDate(app, day(3)) };
    },
    operation: 'UPDATE_SITE',
    count: onLead({ CURRENT_STAGE: 'SITE_VISIT' }, 'SITE_VISIT_DATE_UPDATE'),
    moves: MOVED_ON,
  },
  "a site's project type": {
    make: async (app, backend) => {
      const lead = await openSite(app, backend, 'ProjectTypePage', 'SITE_VISIT');
      await app.field('Project Type:').selectOption('Civil');
      const tap = async () => {
        await app.button('Confirm Project Type').click();
        await app.answer('You have edited project type as "Civil".', 'Yes');
      };
      return { lead, tap };
    },
    operation: 'UPDATE_SITE',
    count: onLead({ PROJECT_TYPE: 'Civil' }, 'PROJECT_TYPE_CONFIRMED'),
    says: 'Project type has been confirmed successfully !',
    mayRepeat: true,
  },
  'the request for a site check': {
    make: async (app, backend) => {
      const param1 = backend.addSite({ CURRENT_STAGE: 'BOOK_KITCHEN', OWNER: 'DL001' });
      await app.signInAsAdmin({ USERID: 'DL001' });
      await app.open('SiteCheckRequestPage', { param1 });
      await app.pickDate('Site check date', day(3));
      const lead = backend.lead(param1.SITE_ID)!;
      return { lead, tap: () => app.button('Request Site Technical Check').click() };
    },
    operation: 'TestUpdate',
    count: onLead({ TECH_SITE_CHECK_DATE: day(3) }, 'SITE_CHECK_RESCHEDULE'),
    mayRepeat: true,
  },
  'the way to the design centre': {
    make: async (app, backend) => {
      const param2 = backend.addSite({ CURRENT_STAGE: 'DESIGN' });
      await app.signInAsAdmin();
      await app.open('DcValidationSubmitPage', { param1: '', param2, param3: day(30) });
      await app.pickDate('Delivery date', day(5));
      return { lead: backend.lead(param2.SITE_ID)!, tap: () => app.button('Submit').click() };
    },
    operation: 'workFlowController',
    count: onLead({ OWNER_GROUP: 'DC' }, 'DC_VALIDATION'),
    says: 'You have submitted to DC',
    moves: MOVED_ON,
  },
  "the names of a site's customer": {
    make: async (app, backend) => {
      const lead = await openSite(app, backend, 'PersonalDetailsPage', 'DESIGN');
      await app.field('Billing name').fill('Rao & Sons');
      return { lead, tap: () => app.button('Save').click() };
    },
    operation: 'UPDATE_CUSTOMER',
    count: onLead({ BILLING_NAME: 'Rao & Sons' }),
    mayRepeat: true,
  },
  'a requirement form': {
    make: async (app, backend) => {
      const lead = await openSite(app, backend, 'KrfPage', 'SITE_VISIT');
      await app.field('What kind of home is it?').selectOption('Rented');
      return { lead, tap: () => app.button('Save').click() };
    },
    operation: 'ADD_KRF',
    count: onLead({}, 'KRF'),
    says: 'KRF saved successfully',
    mayRepeat: true,
    isBeside: true,
  },
  'a 70% payment of a site': {
    make: async (app, backend) => {
      const lead = await openSite(app, backend, 'CustomerToDealerPaymentPage', 'BOOK_KITCHEN');
      await app.pickDate('Payment Date', day());
      await app.field('Amount').fill('140000');
      return { lead, tap: () => app.button('Submit').click() };
    },
    operation: 'CREATE_PAYMENT_DETAILS',
    count: ({ store }, { SITE_ID }) =>
      paymentRows(store).filter((row) => String(row.SITE_ID) === SITE_ID).length,
    says: 'Payment Details Captured successfully',
    isBeside: true,
  },
  'a visit to a site': {
    make: async (app, backend) => {
      const visit = { passDateArray: [{ DATE: day(2) }], siteVisitPlan: [], siteId: 0 };
      const lead = await openSite(app, backend, 'CreatesitevisitPage', 'DISPATCH', visit);
      const planner = new VisitPlanner(app);
      await planner.chooseSite(lead);
      await app.field('QC').check();
      await planner.enterTimes();
      return { lead, tap: () => planner.submitAndConfirm() };
    },
    operation: 'CREATE_VISIT_PLANNER',
    addTheirs: addTheirVisit,
    count: ({ store }, { SITE_ID }) =>
      visitPlans(store).filter((visit) => String(visit.SITE_ID) === SITE_ID).length,
    says: 'Visit has been planned for this Site Successfully',
    isBeside: true,
  },
  'a picture of a site': {
    make: async (app, backend) => {
      const lead = await openSite(app, backend, 'SiteImagesPage', 'SITE_VISIT', {
        param2: 'Reference Images',
      });
      return {
        lead,
        tap: sendingFile(app, () => chooseFiles(app.button('Upload'), pictureFile('wall.png'))),
      };
    },
    operation: 'ADD_COMMENT2',
    addTheirs: addTheirComment,
    count: commentsOf,
    says: 'wall',
    isApart: true,
    mayRepeat: true,
    restsOnNothing: true,
  },
  'a discussion note': {
    make: async (app, backend) => {
      const lead = await openSite(app, backend, 'DiscussionNotesPage', 'DESIGN');
      await app.field('Discussion note').fill('Wants oak');
      return { lead, tap: () => app.button('SEND').click() };
    },
    operation: 'ADD_COMMENT2',
    addTheirs: addTheirComment,
    count: commentsOf,
    says: 'Wants oak',
    restsOnNothing: true,
  },
  'a query about a site': {
    make: async (app, backend) => {
      const lead = await openSite(app, backend, 'QueriesPage', 'DESIGN', { param2: 'DesigndetailviewPage' });
      await app.field('Query').fill('Which hob?');
      const tap = async () => {
        await app.button('SEND').click();
        await app.answer('You are transferring control to DC Team.', 'YES');
      };
      return { lead, tap };
    },
    operation: 'ADD_COMMENT2',
    addTheirs: addTheirComment,
    count: commentsOf,
    says: 'Query raised successfully !',
    moves: MOVED_ON,
  },
  'a cross lead': {
    make: async (app, backend) => {
      const { SITE_ID } = backend.addSite();
      await app.signInAsAdmin();
      await openLeadForm(app, 'Add Cross Lead');
      await app.fill({ 'Site Id': SITE_ID });
      await app.field('Send To').selectOption('Zorez');
      return { lead: backend.lead(SITE_ID)!, tap: () => submitLead(app) };
    },
    operation: 'SEND_EXISTING_CROSS_LEAD',
    count: ({ store }) => crossLeads(store).length,
    says: CAPTURED,
    asks: true,
    restsOnNothing: true,
  },
  "a new customer's cross lead": {
    make: async (app, backend) => {
      await app.signInAsAdmin();
      await openLeadForm(app, 'Add Cross Lead');
      await app.tab('New').click();
      await app.fill({
        Name: 'Asha Rao',
        'Phone Number': '9876543210',
        'Present Address': 'MG Road',
        'Email ID': 'asha@example.com',
        Pincode: '411045',
      });
      await app.field('Send Lead To').selectOption('Marvo');
      return { lead: backend.addLead(), tap: () => submitLead(app) };
    },
    operation: 'SEND_NEW_CROSS_LEAD',
    count: ({ store }) => crossLeads(store).length,
    says: CAPTURED,
    asks: true,
    hasNoLead: true,
  },
};
