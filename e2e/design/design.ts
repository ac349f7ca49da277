import type { Locator } from '@playwright/test';
import { type DesignLead, seedDesignLead } from '../../backend/areas/design/design-stage.ts';
import type { LeadInfo } from '../../src/services/records/leads/lead.ts';
import type { App } from '../support/app.ts';
import type { Backend } from '../support/backend.ts';
import { expect } from '../support/test.ts';

export const row = (app: App, name: string): Locator =>
  app.screen.locator('button.card').filter({ has: app.page.getByText(name, { exact: true }) });

/** Signs in, opens a new lead's design detail, and waits until its rows know their states. */
export async function openDesign(
  app: App,
  backend: Backend,
  given: DesignLead = {},
  designation = 'DESIGNER',
): Promise<LeadInfo> {
  const lead = seedDesignLead(backend.store, given);
  await app.signIn(designation);
  await app.openLead('DesignDetailPage', lead);
  await expect(app.field('Follow-up Date')).toBeVisible();
  await expect(app.screen).not.toContainText('Checking…');
  return lead;
}

export async function pick(app: App, label: string, option: string, within = app.screen): Promise<void> {
  await within.getByRole('combobox', { name: label }).click();
  await within.getByRole('option', { name: option }).click();
}
