// The administrator build's kinds of write that come after the order of a kitchen. `admin-writes.ts` has
// those before it.
import { seedClosingSite, seedInstallingSite } from '../../backend/areas/admin/closure.ts';
import { seedDispatch, seedManufacture } from '../../backend/areas/admin/dispatch/seed.ts';
import type { StoredSite } from '../../backend/areas/admin/sites/rows.ts';
import { paymentRows, seedDispatchInstruction } from '../../backend/areas/book-kitchen/payment-details.ts';
import { roster } from '../../backend/areas/carpenters/roster.ts';
import { deliveriesOf } from '../../backend/areas/dispatch/dispatch.ts';
import { seedReadiness } from '../../backend/areas/installation/readiness.ts';
import { doneBySite } from '../../backend/areas/installation/site-work.ts';
import { ordersOfSite } from '../../backend/areas/misc-orders/order-store.ts';
import { seedMiscOrder } from '../../backend/areas/misc-orders/seed.ts';
import { day } from '../../backend/dates.ts';
import type { PaymentDetailsRecord } from '../../src/services/records/book-kitchen/payment-details.ts';
import { SAVED, startCarpenter } from '../admin/carpenters/steps.ts';
import { answerGap, datesOfJobCard, fillJobCard } from '../admin/closure/steps.ts';
import { OTP_PROMPT } from '../admin/design/steps.ts';
import { fillInstruction, PENDING_QUESTION } from '../admin/dispatch/steps.ts';
import { fillLine } from '../admin/misc-orders/steps.ts';
import { upload } from '../support/admin-uploads.ts';
import type { App } from '../support/app.ts';
import type { Backend } from '../support/backend.ts';
import { pictureFile } from '../support/files.ts';
import { ProductCard } from '../support/product-card.ts';
import { VisitPlanner } from '../support/visit-planner.ts';
import { addTheirOrder, addTheirVisit, onLead, visitsTo, type WriteKind } from './writes.ts';

const submit = (app: App) => app.button('Submit').click();

async function openAs(app: App, DESIGNATION: string, screen: string, params: object): Promise<void> {
  await app.signInAsAdmin({ DESIGNATION });
  await app.open(screen, params);
  await app.idle();
}

/** Counts a site's 30% records in which this member is filled in. Three kinds of write share that record. */
const onThirtyPercent =
  (member: keyof PaymentDetailsRecord) =>
  ({ store }: Backend, { SITE_ID }: { SITE_ID: string }) =>
    paymentRows(store).filter(
      (row) => row.SITE_ID === SITE_ID && row.PAYMENT_VALUE === '30%' && !!row[member],
    ).length;

const fromManufacture = { fromPage: 'ManufacturedetailPage' };

export const ADMIN_WORK_WRITES: Record<string, WriteKind> = {
  'a 30% payment': {
    make: async (app, backend) => {
      const param1 = seedManufacture(backend.store);
      const params = { param1, ...fromManufacture, typePage: '30%payment' };
      await openAs(app, 'DESIGNER', 'DispatchinstructionPage', params);
      await app.field('Debit From Dealer').check();
      await app.field('Amount Debit from Dealer').fill('5000');
      const tap = async () => {
        await submit(app);
        await app.answer('Are you sure to submit the 30% Payment', 'Yes');
      };
      return { lead: param1, tap };
    },
    operation: 'CREATE_PAYMENT_DETAILS',
    count: onThirtyPercent('TYPE_OF_PAYMENT'),
    isBeside: true,
  },
  'a dispatch instruction': {
    make: async (app, backend) => {
      const param1 = seedManufacture(backend.store);
      seedDispatchInstruction(backend.store, param1, { ADDRESS: '' });
      const params = { param1, ...fromManufacture, typePage: 'DIdata' };
      await openAs(app, 'SUPERVISOR', 'DispatchinstructionPage', params);
      await fillInstruction(app);
      const tap = async () => {
        await submit(app);
        await app.answer('Are you sure to submit the Dispatch Instruction', 'Yes');
      };
      return { lead: param1, tap };
    },
    operation: 'CREATE_PAYMENT_DETAILS',
    count: onThirtyPercent('ADDRESS'),
    isBeside: true,
  },
  'a dispatch date': {
    make: async (app, backend) => {
      const param1 = seedManufacture(backend.store);
      await openAs(app, 'SUPERVISOR', 'DispatchDatePage', { param1 });
      await app.pickDate('Date', day(2));
      return { lead: param1, tap: () => submit(app) };
    },
    operation: 'CREATE_PAYMENT_DETAILS',
    count: onThirtyPercent('PLANNED_DISPATCH_DATE'),
    says: 'Dispatch Date updated successfully !',
    isBeside: true,
  },
  'a collected payment': {
    make: async (app, backend) => {
      const param1 = seedDispatch(backend.store);
      await openAs(app, 'SUPERVISOR', 'DispatchdetailviewPage', { param1 });
      const tap = async () => {
        await app.step('Pending payment').click();
        await app.answer(PENDING_QUESTION, 'YES');
      };
      return { lead: param1, tap };
    },
    operation: 'DISPATCH_UPDATE',
    count: onLead({ PENDING_AMOUNT_FLAG: 'TRUE' } as Partial<StoredSite>, 'PENDING_AMOUNT_COLLECTED'),
    says: 'Pending amount is marked as collected',
    mayRepeat: true,
  },
  'a delivery': {
    make: async (app, backend) => {
      const param3 = seedDispatch(backend.store);
      await openAs(app, 'SUPERVISOR', 'TakedeliveryPage', { param2: [], param3 });
      await app.fill({ Green: '3', Remarks: 'Intact' });
      await upload(app, [pictureFile('boxes.png')], { label: 'Upload Evidence' });
      await app.idle();
      return { lead: param3, tap: () => app.button('Save').click() };
    },
    operation: 'CREATE_DISPATCH_DETAILS',
    count: ({ store }, { SITE_ID }) => deliveriesOf(store, SITE_ID).length,
    isBeside: true,
  },
  'a readiness form': {
    make: async (app, backend) => {
      const param1 = seedManufacture(backend.store);
      seedReadiness(backend.store, param1);
      await openAs(app, 'SUPERVISOR', 'SitereadinessPage', { param1 });
      await app.field('No').first().check();
      return { lead: param1, tap: () => app.button('Submit Form').click() };
    },
    operation: 'ADD_SITE_READINESS_FORM',
    count: (backend) => backend.sent('ADD_SITE_READINESS_FORM').length,
    mayRepeat: true,
    isBeside: true,
  },
  'site work': {
    make: async (app, backend) => {
      const param1 = seedInstallingSite(backend.store, 0);
      const param2 = [{ POSITION_OF_WORK: 2, WORK_DONE: 'Base Unit Installation' }];
      await openAs(app, 'SUPERVISOR', 'SiteWorkEntryPage', { param1, param2 });
      await app.field('Base Unit Installation').check();
      await app.pickDate('Select Date:', day(-1));
      return { lead: param1, tap: () => submit(app) };
    },
    operation: 'createSiteWorkDetails',
    count: ({ store }, { SITE_ID }) => doneBySite(store).get(SITE_ID)?.length ?? 0,
    isBeside: true,
  },
  'a job completion form': {
    make: async (app, backend) => {
      const param1 = seedClosingSite(backend.store);
      await openAs(app, 'SUPERVISOR', 'JobcompletionformPage', { param1 });
      const approve = async () => {
        await app.button('SEND FOR CUSTOMER APPROVAL').click();
        await app.answer('Send for approval', 'With OTP');
        await app.answer(OTP_PROMPT, 'Skip OTP Validation');
      };
      // While the first form is still being sent, the approval waits for it, and so belongs to the tap.
      const isAgain = backend.sent('CREATE_JC_FORM').length > 0;
      if (!isAgain) await approve();
      await app.field('Civil By Client Done ?').check();
      const tap = async () => {
        if (isAgain) await approve();
        await app.button('Submit Form').click();
      };
      return { lead: param1, tap };
    },
    operation: 'CREATE_JC_FORM',
    count: (backend) => backend.sent('CREATE_JC_FORM').length,
    asks: true,
  },
  'a job card': {
    make: async (app, backend) => {
      const param1 = seedClosingSite(backend.store);
      await openAs(app, 'SUPERVISOR', 'InstallationJobCardFormPage', { param1 });
      await fillJobCard(app);
      await datesOfJobCard(app);
      return { lead: param1, tap: () => app.button('Submit Form').click() };
    },
    operation: 'CREATE_IJC_FORM',
    count: (backend) => backend.sent('CREATE_IJC_FORM').length,
    asks: true,
  },
  'a QC form': {
    make: async (app, backend) => {
      const param1 = seedClosingSite(backend.store);
      await openAs(app, 'SUPERVISOR', 'QualityCheckFormPage', { param1 });
      await answerGap(app, 'Too wide');
      return { lead: param1, tap: () => app.button('Submit Form').click() };
    },
    operation: 'CREATE_QC_FORM',
    count: (backend) => backend.sent('CREATE_QC_FORM').length,
    asks: true,
  },
  'a misc order': {
    make: async (app, backend) => {
      const param1 = backend.addSite({ CURRENT_STAGE: 'INSTALLATION' });
      await openAs(app, 'SUPERVISOR', 'MiscorderingdetailPage', { param1 });
      await fillLine(app, 1, 'Shutter');
      await app.screen.getByRole('radio', { name: 'Dealer' }).check();
      await upload(app, [pictureFile('chip.png')], { label: 'Upload Evidence' });
      await app.idle();
      return { lead: param1, tap: () => submit(app) };
    },
    operation: 'CREATE_MISC_ORDER',
    addTheirs: addTheirOrder,
    count: ({ store }, { SITE_ID }) => ordersOfSite(store, SITE_ID).length,
    restsOnNothing: true,
  },
  'a corrected misc order': {
    make: async (app, backend) => {
      const site = backend.addSite({ CURRENT_STAGE: 'INSTALLATION' });
      const param1 = seedMiscOrder(backend.store, backend.lead(site.SITE_ID)!, 'ILF_REFFERED_BACK');
      await openAs(app, 'SUPERVISOR', 'EditMiscorderingdetailPage', { param1 });
      const line = new ProductCard(app, 1);
      await line.toggle();
      await line.switchEditing();
      await line.field('Color').fill('Sage');
      const tap = async () => {
        await app.button('Submit Order').click();
        await app.answer('You have made changes to the form.', 'Yes');
      };
      return { lead: site, tap };
    },
    operation: 'EDIT_MISC_ORDER',
    count: ({ store }, { SITE_ID }) =>
      ordersOfSite(store, SITE_ID).filter(({ PRODUCT }) => PRODUCT[0]?.COLOR === 'Sage').length,
    says: 'Misc. Order has been updated successfully !!',
    mayRepeat: true,
    restsOnNothing: true,
  },
  'a carpenter': {
    make: async (app, backend) => {
      await app.signInAsAdmin({}, 'SUPERVISOR');
      await startCarpenter(app, 'Babu Rao');
      await app.button('Next').click();
      return { lead: backend.addSite(), tap: () => submit(app) };
    },
    operation: 'ADD_CARPENTER',
    count: ({ store }) => roster(store).filter(({ CARPENTER_NAME }) => CARPENTER_NAME === 'Babu Rao').length,
    says: SAVED,
    hasNoLead: true,
  },
  'a visit of a carpenter': {
    make: async (app, backend) => {
      const param1 = backend.addSite({ CURRENT_STAGE: 'DISPATCH' });
      const planner = new VisitPlanner(app);
      await app.signInAsAdmin({}, 'SUPERVISOR');
      const params = { passDateArray: [], siteVisitPlan: [], siteId: Number(param1.SITE_ID) };
      await app.open('CreatecarpentervisitPage', { ...params, param1, fromPage: 'DispatchDetailView' });
      await app.idle();
      await planner.pick('Carpenter', 'Ramesh Suthar');
      await app.field('Mukesh Jangid').check();
      await planner.pick('Reason of Visit', 'Kitchen / Wardrobe Installation');
      await app.pickDate('From Date', day());
      await app.pickDate('To Date', day());
      await planner.enterTimes();
      return { lead: param1, tap: () => planner.submitAndConfirm() };
    },
    operation: 'CREATE_VISIT_PLANNER',
    addTheirs: addTheirVisit,
    count: visitsTo,
    says: 'Visit has been planned for Carpenter Successfully',
    isBeside: true,
  },
};
