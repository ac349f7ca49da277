import { expect } from '@playwright/test';
import { addProject } from '../../backend/areas/design/design-projects.ts';
import type { LeadInfo } from '../../src/services/records/leads/lead.ts';
import type { App } from '../support/app.ts';
import type { Backend } from '../support/backend.ts';
import { DeskTable } from '../support/desk-table.ts';

export function siteAtDc(backend: Backend, more: Partial<LeadInfo> = {}): LeadInfo {
  const held = { OWNER: 'P1016', OWNER_GROUP: 'DC', PROJECT_TYPE: 'Modular Kitchen' };
  return backend.addLead({ CURRENT_STAGE: 'DESIGN', ...held, ...more });
}

/** Adds an order at the tech check, with a finalized and locked design. */
export function orderAtTc(backend: Backend, more: Partial<LeadInfo> = {}) {
  const held = { OWNER: 'P1018', PROJECT_TYPE: 'Modular Kitchen' };
  const lead = backend.addLead({ CURRENT_STAGE: 'HO_TECH_CHECK', ...held, ...more });
  return { lead, design: addProject(backend.store, lead, { isFinalized: true, isLocked: true }) };
}

export async function openSite(app: App, designation: string, lead: LeadInfo): Promise<void> {
  await app.signIn(designation);
  await new DeskTable(app).open(lead.SITE_ID);
}

/** Checks that the detail has been closed, and that the list below it no longer shows the site. */
export async function expectHandedBack(app: App, list: string, lead: LeadInfo): Promise<void> {
  await app.expectScreen(list);
  await expect(app.page.locator('[data-screen*="Desk"], [data-screen$="DetailPage"]')).toHaveCount(1);
  await expect(new DeskTable(app).row(lead.SITE_ID)).toHaveCount(0);
}

export const fact = (app: App, heading: string) =>
  app.screen.locator('dt').getByText(heading, { exact: true }).locator('+ dd');
