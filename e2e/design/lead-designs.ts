import type { LeadInfo } from '../../src/services/records/leads/lead.ts';
import type { App } from '../support/app.ts';
import type { Backend } from '../support/backend.ts';
import { addPlans, DesignCards } from '../support/design-cards.ts';

export const LIST = 'GET api/projects';

export function leadWithPlans(backend: Backend, count: number, given: Partial<LeadInfo> = {}): LeadInfo {
  const usual = {
    CURRENT_STAGE: 'DESIGN',
    PROJECT_TYPE: 'Modular Kitchen',
    SOURCE_OF_LEAD: 'Walk-in',
  } as const;
  const lead = backend.addLead({ ...usual, ...given });
  addPlans(backend, lead, count);
  return lead;
}

export async function openDesigns(
  app: App,
  lead: LeadInfo,
  designation = 'DESIGNER',
  from = 'DESIGN',
): Promise<DesignCards> {
  await app.signIn(designation);
  await app.open('LeadDesignsPage', { param: lead.SITE_ID, param1: from, param2: lead.AGENT_CODE });
  return new DesignCards(app);
}
