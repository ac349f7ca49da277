// Each kind of write once: how a person makes it, and how its record is found. `writes.spec.ts` makes every one of
// them on a bad day.
import { QUOTED, seedDesignLead } from '../../backend/areas/design/design-stage.ts';
import { day } from '../../backend/dates.ts';
import type { LeadInfo } from '../../src/services/records/leads/lead.ts';
import { openDesign } from '../design/design.ts';
import { openVisit } from '../site-visit/visit.ts';
import type { App } from '../support/app.ts';
import type { Backend } from '../support/backend.ts';
import { LeadList } from '../support/lead-list.ts';

type Tap = () => Promise<void>;

export interface WriteKind {
  /** Opens the form and fills it in. Gives the lead, and the tap that sends it, with all its questions. */
  make: (app: App, backend: Backend) => Promise<{ lead: LeadInfo; tap: Tap }>;
  /** The operation that stores it. */
  operation: string;
  /** How many records of it there are: one, once it is stored. */
  count: (backend: Backend, lead: LeadInfo) => number;
  /** What the person reads once it is stored. */
  says: string;
  /** It takes the lead to another stage, or to somebody else. */
  moves?: boolean;
}

/** An update is found on the lead: its values, and one row of the history. */
const onLead =
  (values: Partial<LeadInfo>, activity = values.LAST_UPDATE_ACTIVITY) =>
  (backend: Backend, { SITE_ID }: LeadInfo) => {
    const lead = backend.lead(SITE_ID);
    const isThere = Object.entries(values).every(([name, value]) => Reflect.get(lead!, name) === value);
    const steps = backend.store.history.filter(
      (step) => step.SITE_ID === SITE_ID && step.LAST_UPDATE_ACTIVITY === activity,
    );
    return isThere ? (activity ? steps.length : 1) : 0;
  };

const SMALL = { PROJECT_TYPE: 'Small Order', TYPE_OF_SITE: 'Apartment', COMPLETE_SITE_ADDRESS_YN: 'YES' };

export const WRITES: Record<string, WriteKind> = {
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
    moves: true,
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
    moves: true,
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
    moves: true,
  },
};
