import type { LeadInfo } from '../../../src/services/records/leads/lead.ts';
import type { Area } from '../../area.ts';
import { seedLead } from '../../seed/leads.ts';
import { isDispatched } from '../../store/factory.ts';
import type { Store } from '../../store/store.ts';
import { seedDispatchInstruction, seedPayment, seedSeventyPercent } from '../book-kitchen/payment-details.ts';
import { seedCarpenterVisit } from '../carpenters/seed.ts';
import { seedReadiness } from '../installation/readiness.ts';
import { seedDelivery } from './dispatch.ts';

/** The steps that can be done for a lead before a test starts, by name. */
export const ORDER_STEPS = {
  answers: (store, lead) => seedReadiness(store, lead, { evidence: false }),
  readiness: seedReadiness,
  debit: (store, lead) => seedPayment(store, lead, 'Debit From Dealer'),
  payment: (store, lead) => seedPayment(store, lead, 'Customer To Zivav'),
  /** The customer's payment, whose row also holds the dispatch instruction. */
  instruction: seedDispatchInstruction,
  carpenter: (store, lead) => seedCarpenterVisit(store, lead, { daysFromNow: 12 }),
  delivery: seedDelivery,
} satisfies Record<string, (store: Store, lead: LeadInfo) => unknown>;

export type OrderStep = keyof typeof ORDER_STEPS;

/** Adds a lead for which these steps are done: by default a modular kitchen in manufacturing. */
export function seedOrder(store: Store, steps: OrderStep[] = [], fields: Partial<LeadInfo> = {}): LeadInfo {
  const lead = seedLead(store, { CURRENT_STAGE: 'ORDER_LOG', PROJECT_TYPE: 'Modular Kitchen', ...fields });
  seedSeventyPercent(store, lead);
  for (const step of steps) ORDER_STEPS[step](store, lead);
  return lead;
}

export const dispatchSeed: Area = {
  seed(store) {
    for (const lead of store.leads) {
      if (isDispatched(lead) && lead.CURRENT_STAGE !== 'DISPATCH')
        seedDelivery(store, lead, `${lead.DC_DELIVERY_DATE} 11:30:00`);
    }

    // Each new lead goes to the top of its list, so the one on which all steps can be tried is added last.
    seedOrder(store, [], { SOURCE_OF_LEAD: 'ZOREZ', ZOREZ_UNIT_TYPE: 'Island Unit', ACTUAL_READY_DATE: '' });
    seedOrder(store, ['payment'], { PROJECT_TYPE: 'Small Order' });
    seedOrder(store, ['instruction', 'readiness']);
    seedOrder(store, ['payment', 'answers']);
    seedOrder(store, ['debit'], { SO_NUMBER: '7108841|7108842', PO_NUMBER: '4507713,4507714' });
    seedOrder(store, ['readiness']);

    const dispatched = (steps: OrderStep[], fields?: Partial<LeadInfo>) =>
      seedOrder(store, ['instruction', 'readiness', ...steps], { CURRENT_STAGE: 'DISPATCH', ...fields });
    dispatched([], { DOCKET_NUMBER: 'null', DC_DELIVERY_DATE: 'null' });
    dispatched(['carpenter', 'delivery']);
    dispatched(['carpenter']);
  },
};
