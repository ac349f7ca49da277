import { expect, inBothForms, test } from '../../support/test.ts';

inBothForms(() => {
  test('a list shows a change that was stored after it was opened, and asks once for it', async ({
    app,
    backend,
    list,
  }) => {
    const { SITE_ID } = backend.addLead();
    await app.signIn('DESIGNER');
    await app.open('LeadCaptureListPage');
    await list.open(SITE_ID);
    await app.tab('View Details').click();
    await app.button('Edit SQ Name').click();
    await app.field('SQ Name').fill('Island kitchen');
    const release = backend.holdNext('update_customerdetails');
    await app.button('Submit').click();
    await backend.lastSent('update_customerdetails');
    await app.pressBack();
    await app.pressBack();
    await app.answer('A step is still on its way', 'YES');
    await expect(list.row(SITE_ID)).toBeVisible();
    await app.settle();
    expect(backend.sent('getleadsite_list')).toHaveLength(2);

    release();
    await expect(list.row(SITE_ID)).toContainText('Island kitchen');
    await app.settle();
    expect(backend.sent('getleadsite_list')).toHaveLength(3);
  });
});

test('the figures follow a lead that is lost late', async ({ app, backend, list }) => {
  const lead = backend.addLead({ CURRENT_STAGE: 'DESIGN' });
  await app.signIn('DESIGNER');
  await app.open('DesignListPage');
  const release = backend.holdNext('update_site');
  await list.moveToLost(lead.SITE_ID, 'Duplicate lead', 'Entered twice');
  await backend.lastSent('update_site');
  await app.pressBack();
  await app.pressBack();
  await app.answer('A step is still on its way', 'YES');
  await app.openFromMenu('Dashboard');
  const figure = app.screen.getByRole('button', { name: /^Design \(/ });
  const before = await figure.innerText();

  release();
  await expect(figure).not.toHaveText(before);
});

test("a second lead's heart neither waits for the first nor is lost", async ({ app, backend, list }) => {
  const [one, other] = [1, 2].map(() => backend.addLead({ CURRENT_STAGE: 'DISPATCH' }));
  await app.signIn('SUPERVISOR');
  await app.open('DispatchListPage');
  const release = backend.holdNext('favourites_update');
  await list.act(one!.SITE_ID, 'Add to favourites');
  await backend.lastSent('favourites_update');
  await app.pressBack();

  await list.act(other!.SITE_ID, 'Add to favourites');
  await expect(app.button('Remove from favourites', list.row(other!.SITE_ID))).toBeVisible();
  await list.act(one!.SITE_ID, 'Add to favourites');
  await expect(app.loader).toBeVisible();
  release();
  await expect(app.button('Remove from favourites', list.row(one!.SITE_ID))).toBeVisible();
  expect(backend.sent('favourites_update')).toHaveLength(2);
});

for (const [screen, CURRENT_STAGE] of [
  ['DispatchListPage', 'DISPATCH'],
  ['ServiceListPage', 'IN_SERVICE'],
] as const)
  test(`${screen} stays with its last search when it is read again`, async ({ app, backend, list }) => {
    const [wanted, other] = [1, 2].map(() => backend.addLead({ CURRENT_STAGE }));
    await app.signIn('SUPERVISOR');
    await app.open(screen);
    await list.search(wanted!.SITE_ID);
    await expect(list.rows).toHaveCount(1);
    await list.searchBox.fill(other!.SITE_ID);
    await list.act(wanted!.SITE_ID, 'Add to favourites');
    await expect(app.button('Remove from favourites', list.row(wanted!.SITE_ID))).toBeVisible();
    await app.settle();
    await expect(list.rows).toHaveCount(1);
    await expect(list.row(wanted!.SITE_ID)).toBeVisible();
  });
