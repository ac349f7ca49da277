import { addProject } from '../../backend/areas/design/design-projects.ts';
import { DesignCards } from '../support/design-cards.ts';
import { PlannerFrame, submitQuotation, submitQuotationInputs } from '../support/planner.ts';
import { expect, inBothForms, test } from '../support/test.ts';
import { leadWithPlans, openDesigns } from './lead-designs.ts';

const CREATE = 'POST api/projects';
const CHOICES = 'zivav_dropdown?categoryType=QUOTATION_DROPDOWN';
const PDF = 'quotation/zivav/pdf';

test.beforeEach(({ page }) => page.addInitScript(() => (window.open = () => window)));

test('from the design list to a design drawn from scratch', async ({ app, backend, list }) => {
  const lead = leadWithPlans(backend, 0);
  await app.signIn();
  await app.open('DesignListPage');
  await list.act(lead.SITE_ID, 'View designs');
  await app.button('From scratch').click();
  await app.field('Zivav Kavi Modular', app.overlay).check();
  await app.button('Submit', app.overlay).click();
  await new PlannerFrame(app).draw('Galley');
  await expect(new DesignCards(app).all).toHaveText([/Galley/]);
  expect((await backend.lastSent(CREATE)).body).toMatchObject({
    appDistribution: 'KaviNestil',
    customerInfo: { leadID: lead.SITE_ID },
  });
});

for (const [AGENT_CODE, appDistribution] of [
  ['DL002', 'KaviNestil'],
  ['DL003', 'Nestil'],
]) {
  test(`${AGENT_CODE} designs in ${appDistribution} without being asked`, async ({ app, backend }) => {
    await openDesigns(app, leadWithPlans(backend, 0, { AGENT_CODE }));
    backend.failNext('zivav_dropdown?categoryType=DEALER_DESIGNING_OPTIONS');
    await app.button('From scratch').click();
    await app.expectToast('Failed to fetch order type codes list required for SQ generation.!!');
    await app.button('From scratch').click();
    await new PlannerFrame(app).draw('Galley');
    expect((await backend.lastSent(CREATE)).body).toMatchObject({ appDistribution });
  });
}

test('a dealer without options designs in Nestil, also where the service refuses to name none', async ({
  app,
  backend,
}) => {
  await openDesigns(app, leadWithPlans(backend, 0));
  backend.refuseNext('zivav_dropdown?categoryType=DEALER_DESIGNING_OPTIONS', 'NO DATA FOUND');
  await app.button('From scratch').click();
  await new PlannerFrame(app).draw('Galley');
  expect((await backend.lastSent(CREATE)).body).toMatchObject({ appDistribution: 'Nestil' });
});

test('a guided design is there on return from the questionnaire', async ({ app, backend }) => {
  const cards = await openDesigns(app, leadWithPlans(backend, 0));
  await app.button('Guided designing').click();
  await app.expectScreen('AutoProposalPage');
  const question = app.screen.getByRole('heading', { level: 2 });
  while (await app.button('Next').count()) {
    const asked = await question.innerText();
    await app.screen.locator('.answer .title').first().click();
    await app.button('Next').click();
    await expect(question).not.toHaveText(asked);
  }
  await app.screen.getByRole('group', { name: 'Shades' }).getByRole('button').first().click();
  await app.button('Generate Design').click();
  await new PlannerFrame(app).draw('Proposed');
  await app.button('Back', app.screen.getByRole('banner')).click();
  await expect(cards.all).toHaveText([/Proposed/]);
});

test('My Designs opens a locked design after its alert, and reloads when the planner closes', async ({
  app,
  backend,
}) => {
  const lead = leadWithPlans(backend, 0);
  addProject(backend.store, lead, { name: 'Sealed', isLocked: 1 });
  addProject(backend.store, lead, { name: 'Orphan', customerId: '1' });
  await app.signIn();
  await app.open('MyDesignsPage');
  const cards = new DesignCards(app);
  await cards.press('Orphan', 'View design in 3D');
  await app.expectToast('Unable to open Planner ,Please try again later');

  await cards.press('Sealed', 'View design in 3D');
  await app.answer('Project is locked.', 'OK');
  const planner = new PlannerFrame(app);
  expect(await planner.setup()).toMatchObject({ disableSave: true });
  addProject(backend.store, lead, { name: 'Meanwhile' });
  await planner.press('Close');
  await expect(cards.card('Meanwhile')).toBeVisible();
});

inBothForms((isPhone) => {
  test('with the design centre, the planner is refused but reports and renders open', async ({
    app,
    backend,
  }) => {
    const cards = await openDesigns(app, leadWithPlans(backend, 1, { OWNER_GROUP: 'DC' }));
    await cards.press('Plan 1', 'View design in 3D');
    await app.expectToast(
      isPhone ? 'Please make use of web browsers to open planner.' : 'Site is pending with DC.',
    );

    for (const [action, heading] of [
      ['Show Tech check error and BOM', 'Design errors'],
      ['Download 2D Report', '2D plans'],
    ] as const) {
      await cards.choose('Plan 1', action);
      await expect(app.overlay.getByRole('heading', { level: 2 })).toHaveText([heading, 'BOM Table']);
      await expect(app.overlay.getByRole('table')).toBeVisible();
      await app.button('Close', app.overlay).click();
    }
    await cards.press('Plan 1', 'View 2D elevation images and 3D renders');
    await expect(app.button('Download All', app.overlay)).toBeVisible();
  });

  for (const screen of ['LeadDesignsPage', 'MyDesignsPage']) {
    test(`${screen} makes the quotation with two tagged renders`, async ({ app, backend }) => {
      const lead = leadWithPlans(backend, 1);
      const cards = await openDesigns(app, lead);
      if (screen === 'MyDesignsPage') await app.open(screen);
      await cards.press('Plan 1', 'Download quotation');
      await submitQuotation(app);
      await app.expectToast('Quotation downloaded successfully!!');
      await app.answer('share this quotation', 'Cancel');
      expect((await backend.lastSent(PDF)).body).toMatchObject({
        clientInfo: { customerId: lead.SITE_ID, name: lead.CUSTOMER_NAME },
        designerName: 'Ananya Deshpande',
        space: 'Kitchen',
        renders: [{ name: 'View 1' }, { name: 'View 2' }],
      });
    });
  }
});

test('what somebody has given up while it was read opens no more', async ({ app, backend }) => {
  const cards = await openDesigns(app, leadWithPlans(backend, 1));
  for (const [control, operation] of [
    ['View design in 3D', 'planner/token'],
    ['Download quotation', 'getDesignation'],
    ['View 2D elevation images and 3D renders', 'media'],
  ] as const) {
    const release = backend.holdNext(operation);
    await cards.press('Plan 1', control);
    await expect(app.loader).toBeVisible();
    await backend.lastSent(operation);
    await app.page.keyboard.press('Escape');
    await expect(app.loader).toHaveCount(0);
    release();
    await app.idle();
    await expect(app.overlay).toHaveCount(0);
    await app.expectScreen('LeadDesignsPage');
  }
});

test('choices that failed are asked for again at the tap, whatever became of the help link', async ({
  app,
  backend,
}) => {
  backend.failNext(CHOICES);
  backend.failNext('zivav_dropdown?categoryType=SAMPLE_PDF_LINK');
  const cards = await openDesigns(app, leadWithPlans(backend, 1));
  await cards.press('Plan 1', 'Download quotation');
  await app.expectToast('Failed to fetch dropdown list for quotation generation.!!');
  await cards.press('Plan 1', 'Download quotation');
  await expect(app.overlay).toContainText('At most 15%');
  expect(backend.sent(CHOICES)).toHaveLength(2);
});

test('a quotation reads its limits although an earlier read of them hangs', async ({ app, backend }) => {
  const LIMITS = 'zivav_dropdown?categoryType=QUOTATION_DISCOUNT_MAX_CAP';
  const lead = leadWithPlans(backend, 1);
  backend.holdNext(LIMITS);
  const cards = await openDesigns(app, lead);
  await backend.lastSent(LIMITS);
  await cards.press('Plan 1', 'Download quotation');
  await expect(app.overlay).toContainText('At most 15%');
});

test('no quotation is offered with limits that have not come', async ({ app, backend }) => {
  const LIMITS = 'zivav_dropdown?categoryType=QUOTATION_DISCOUNT_MAX_CAP';
  const lead = leadWithPlans(backend, 1);
  backend.failNext('zivav_dropdown?categoryType=QUOTATION_TNC');
  backend.failNext(LIMITS);
  const cards = await openDesigns(app, lead);
  await app.expectToast('Failed to fetch list of discounts required for quotation generation.!!');
  const arrive = backend.holdNext(LIMITS);
  await cards.press('Plan 1', 'Download quotation');
  await backend.lastSent(LIMITS, 2);
  await expect(app.loader).toBeVisible();
  await expect(app.overlay).toHaveCount(0);
  arrive();
  await expect(app.overlay).toContainText('At most 15%');
});

test('there is no quotation without a designer or without choices', async ({ app, backend }) => {
  const lead = leadWithPlans(backend, 1, { PROJECT_TYPE: 'Pergola' });
  addProject(backend.store, lead, { name: 'Stray', pCode: 'P9' });
  const cards = await openDesigns(app, lead);
  await cards.press('Stray', 'Download quotation');
  await app.expectToast("No such designer 'P9' exist in zivav app.!!");
  await cards.press('Plan 1', 'Download quotation');
  await app.expectToast('Quotation generation is not allowed for Pergola.!!');
});

test.describe('in production', () => {
  test.use({ settings: { env: 1 } });

  test('a quotation needs renders, unless they could not be fetched', async ({ app, backend }) => {
    const lead = leadWithPlans(backend, 0);
    addProject(backend.store, lead, { name: 'Bare', imageUrl: undefined });
    const cards = await openDesigns(app, lead);
    await cards.press('Bare', 'View 2D elevation images and 3D renders');
    await app.expectToast('No media found for the given design!');
    await cards.press('Bare', 'Download quotation');
    await submitQuotationInputs(app);
    await app.expectToast('Please generate atleast two HQ Renders to download quotation.!!');
    expect(backend.sent(PDF)).toEqual([]);

    backend.failNext('media');
    await cards.press('Bare', 'Download quotation');
    await submitQuotationInputs(app);
    await app.expectToast('Quotation PDF will not have HQ Renders.!!');
    expect((await backend.lastSent(PDF)).body.renders).toEqual([]);
  });

  test('the renders of a full-home design may be skipped', async ({ app, backend }) => {
    const cards = await openDesigns(app, leadWithPlans(backend, 1, { SOURCE_OF_LEAD: 'ZOREZ' }), 'ADMIN');
    await cards.press('Plan 1', 'Download quotation');
    await submitQuotationInputs(app);
    await app.button('Skip', app.overlay).click();
    const { body, query } = await backend.lastSent(PDF);
    expect(body.renders).toEqual([]);
    expect(query.isZorezLead).toBe('true');
  });
});
