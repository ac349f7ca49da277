import { ok } from '../../backend/area.ts';
import { addProject } from '../../backend/areas/design/design-projects.ts';
import type { App } from '../support/app.ts';
import { PlannerFrame, submitQuotation } from '../support/planner.ts';
import { expect, inBothForms, test } from '../support/test.ts';
import { openSite, orderAtTc, siteAtDc } from './desk.ts';

async function openDesigns(app: App) {
  await app.tab('Project Documents').click();
  await app.tab('Project').click();
  await app.settle();
  return app.screen.locator('app-design-card');
}

inBothForms((isPhone) => {
  test('the design centre reaches the eighth design, and finalizes it', async ({ app, backend }) => {
    const lead = siteAtDc(backend);
    const oldest = addProject(backend.store, lead, { name: 'First idea' });
    for (let count = 0; count < 7; count++) addProject(backend.store, lead);
    await openSite(app, 'DC_DESIGNER', lead);
    const cards = await openDesigns(app);
    await expect(cards).toHaveCount(7);
    await expect(app.button('From scratch')).toHaveCount(isPhone ? 0 : 1);
    await (isPhone
      ? cards
          .last()
          .scrollIntoViewIfNeeded()
          .then(() => app.page.mouse.wheel(0, 2000))
      : app.button('Page 2').click());

    const card = cards.filter({ hasText: 'First idea' });
    await app.button('Delete project', card).click();
    await app.expectToast('You do not have the authorization to delete the project!!');
    await app.button('Click to finalized this design', card).click();
    await app.answer('Are you sure you want to finalize this design?', 'YES');
    await app.expectToast('First idea design finalized successfully.');
    expect(oldest.isFinalized).toBe(true);
    await card.getByText('First idea').click();
    await expect(app.dialog).toContainText('You can read this, but not change it.');
    await expect(app.button('Update', app.dialog)).toHaveCount(0);
    await app.answer('Project Information', 'Cancel');
  });
});

test('the tech check sees the finalized design alone, and can change nothing of it', async ({
  app,
  backend,
}) => {
  const { lead, design } = orderAtTc(backend);
  addProject(backend.store, lead, { name: 'Dropped idea' });
  await openSite(app, 'TECH_CHECK_EXECUTIVE', lead);
  backend.failNext('api/projects');
  const cards = await openDesigns(app);
  await app.expectToast('Unexpected errror occured while fetching project details');
  await app.button('Try again').click();
  await expect(cards).toContainText([design.name]);
  await expect(cards).toHaveCount(1);

  await cards.getByText(design.name).click();
  await expect(app.dialog).toContainText('You can read this, but not change it.');
  await expect(app.button('Update', app.dialog)).toHaveCount(0);
  await app.answer('Project Information', 'Cancel');
  await app.button('More').click();
  await expect(app.overlay.getByRole('button')).toHaveText([
    'Download 2D Report',
    'Show Tech check error and BOM',
  ]);
});

test("empty choices stop the tech check's quotation", async ({ app, backend }) => {
  await openSite(app, 'TECH_CHECK_EXECUTIVE', orderAtTc(backend).lead);
  await openDesigns(app);
  backend.answerNext('zivav_dropdown?categoryType=QUOTATION_DROPDOWN', ok({}));
  await app.button('Download quotation').click();
  await app.expectToast('Quotation generation is not allowed for Modular Kitchen.!!');
});

test("empty choices don't stop the design centre's quotation", async ({ app, backend }) => {
  const lead = siteAtDc(backend);
  addProject(backend.store, lead);
  await openSite(app, 'DC_MANAGER', lead);
  await openDesigns(app);
  await backend.lastSent('zivav_dropdown?categoryType=QUOTATION_DISCOUNT_MAX_CAP');
  backend.answerNext('zivav_dropdown?categoryType=QUOTATION_DROPDOWN', ok({}));
  await app.button('Download quotation').click();
  await expect(app.page.getByRole('dialog', { name: 'Quotation' })).toBeVisible();
});

test('the design centre starts a design from scratch, or guided', async ({ app, backend }) => {
  await openSite(app, 'DC_DESIGNER', siteAtDc(backend));
  const cards = await openDesigns(app);
  await app.button('Guided designing').click();
  for (const choice of ['Straight', 'Compact', 'Veneer', 'Open Planner']) await app.button(choice).click();
  await new PlannerFrame(app).draw('Mapped');
  await app.expectScreen('NeedMappingPage');
  await app.button('Back', app.screen.getByRole('banner')).click();
  await expect(cards).toHaveText([/Mapped/]);

  await app.button('From scratch').click();
  await app.overlay.getByText('Zivav Kavi Modular').click();
  await app.overlay.getByRole('button', { name: /submit/i }).click();
  await new PlannerFrame(app).draw('Drawn');
  await expect(cards).toHaveText([/Drawn/, /Mapped/]);
});

inBothForms((isPhone) => {
  test("the tech check's locked design opens in a browser only", async ({ app, backend }) => {
    const { lead, design } = orderAtTc(backend);
    await openSite(app, 'TECH_CHECK_EXECUTIVE', lead);
    const cards = await openDesigns(app);
    await app.button('View project in 3D').click();
    if (isPhone) return app.expectToast('Please make use of web browsers to open planner.');
    await app.answer('Project is locked.', 'OK');
    const planner = new PlannerFrame(app);
    await planner.setup();
    design.name = 'Renamed meanwhile';
    await planner.press('Close');
    await expect(cards).toContainText([design.name]);
  });

  for (const designation of ['DC_DESIGNER', 'TECH_CHECK_EXECUTIVE']) {
    test(`the ${designation} gets a design's quotation`, async ({ app, backend }) => {
      const isDesigner = designation === 'DC_DESIGNER';
      const lead = isDesigner ? siteAtDc(backend) : orderAtTc(backend).lead;
      if (isDesigner) addProject(backend.store, lead);
      await openSite(app, designation, lead);
      await openDesigns(app);
      await app.button('Download quotation').click();
      await submitQuotation(app);
      await app.expectToast('Quotation downloaded successfully!!');
      await expect(app.page.getByText('share this quotation')).toHaveCount(isDesigner ? 1 : 0);
      expect((await backend.lastSent('quotation/zivav/pdf')).body).toMatchObject({
        clientInfo: { customerId: lead.SITE_ID, name: lead.CUSTOMER_NAME },
        designerName: 'Ananya Deshpande',
        renders: [{ name: 'View 1' }, { name: 'View 2' }],
      });
    });
  }
});
