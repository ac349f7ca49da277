import type { LeadInfo } from '../../src/services/records/leads/lead.ts';
import type { App } from '../support/app.ts';
import type { Backend } from '../support/backend.ts';

/** Adds a lead that is in the site visit: by default a modular kitchen. */
export function addVisit(backend: Backend, fields: Partial<LeadInfo> = {}): LeadInfo {
  return backend.addLead({ CURRENT_STAGE: 'SITE_VISIT', PROJECT_TYPE: 'Modular Kitchen', ...fields });
}

export async function openVisit(
  app: App,
  backend: Backend,
  fields: Partial<LeadInfo> = {},
  designation = 'DESIGNER',
): Promise<LeadInfo> {
  const lead = addVisit(backend, fields);
  await app.signIn(designation);
  await app.openLead('SiteVisitDetailPage', lead);
  return lead;
}
