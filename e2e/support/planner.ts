import { expect, type FrameLocator, type Locator } from '@playwright/test';
import type { LeadInfo } from '../../src/services/records/leads/lead.ts';
import type { App } from './app.ts';

/** The local back end's planner, in the frame of the screen on top. */
export class PlannerFrame {
  private readonly app: App;

  constructor(app: App) {
    this.app = app;
  }

  get page(): FrameLocator {
    return this.app.screen.frameLocator('#quvoFrame');
  }

  get status(): Locator {
    return this.page.getByRole('status');
  }

  /** The settings that the app has sent to the planner. */
  async setup(): Promise<unknown> {
    await expect(this.status).toContainText('Signed in');
    return JSON.parse(await this.page.getByRole('note').innerText());
  }

  press(button: string): Promise<void> {
    return this.page.getByRole('button', { name: button, exact: true }).click();
  }

  /** Saves the design under a name, and returns to the screen that opened the planner. */
  async draw(name: string): Promise<void> {
    await this.setup();
    await this.page.getByLabel('Design name').fill(name);
    await this.press('Save');
    await expect(this.status).toHaveText('Saved');
    await this.press('Close');
    await expect(this.app.page.locator('page-planner-frame')).toHaveCount(0);
  }
}

/** The planner's parameters for a new design of a lead. */
export const frameOf = (lead: LeadInfo) => ({
  plannerToken: 'token',
  siteId: lead.SITE_ID,
  agentCode: 'DL001',
  custDetails: { phoneNumber: lead.CUST_ID },
  comingFrom: 'lead_scratch',
  isProjectLocked: false,
  isFullHomeDesign: false,
  projectPcode: 'P1001',
});

export async function openFrame(app: App, lead: LeadInfo, design: object = {}): Promise<PlannerFrame> {
  await app.signIn('DESIGNER');
  await app.open('PlannerFramePage', { ...frameOf(lead), ...design });
  const planner = new PlannerFrame(app);
  await planner.setup();
  return planner;
}

export async function submitQuotationInputs(app: App): Promise<void> {
  const inputs = app.page.locator('app-quotation-input-popover');
  await app.field('Show GST', inputs).check();
  await app.button('Submit', inputs).click();
}

/** Submits the quotation's inputs, and then the first two renders for it. */
export async function submitQuotation(app: App): Promise<void> {
  await submitQuotationInputs(app);
  const renders = app.page.locator('app-render-viewer-modal');
  for (const view of ['View 1', 'View 2']) await app.field(view, renders).check();
  await app.button('Submit', renders).click();
}
