import { expect, inBothForms, test } from '../support/test.ts';

inBothForms(() => {
  test('a lead marked in the search is a favourite until it is unmarked', async ({ app, backend, list }) => {
    backend.store.favourites = [];
    const lead = backend.addLead({ CURRENT_STAGE: 'DISPATCH' });
    await app.signIn('SUPERVISOR');
    await list.search(lead.SITE_ID);
    await list.act(lead.SITE_ID, 'Add to favourites');
    await app.expectToast('Lead added to favorite list.');
    await expect(app.button('Remove from favourites')).toBeVisible();

    await app.openFromMenu('My Favourites');
    await app.expectScreen('MyFavouritesPage');
    await expect(list.rows).toHaveText([/Dispatch/]);

    backend.refuseNext('favourites_update', 'Not now');
    await list.act(lead.SITE_ID, 'Remove from favourites');
    await app.expectToast('Not now');
    await list.act(lead.SITE_ID, 'Remove from favourites');
    await app.expectToast('Lead removed from favorite list.');
    await expect(app.screen).toContainText('No Data Found');
  });

  test('every favourite opens its queries, and the booked ones their stage', async ({
    app,
    backend,
    list,
  }) => {
    const design = backend.addLead({ CURRENT_STAGE: 'DESIGN' });
    const closed = backend.addLead({ CURRENT_STAGE: 'CLOSED' });
    backend.store.favourites = [design, closed].map(({ SITE_ID }) => ({ userId: 'P1002', siteId: SITE_ID }));
    await app.signIn('SUPERVISOR');
    await app.open('MyFavouritesPage');

    await expect(list.row(closed.SITE_ID).getByRole('button', { name: closed.SITE_ID })).toBeVisible();
    await expect(list.row(design.SITE_ID).getByRole('button', { name: design.SITE_ID })).toHaveCount(0);
    await list.act(design.SITE_ID, 'Queries');
    await app.expectScreen('LeadQueriesPage');
    await expect(app.screen.getByRole('banner')).toContainText(design.SITE_ID);
    await expect(app.screen).toContainText('No Data Found.');
    await app.button('Back').click();

    await list.open(closed.SITE_ID);
    await app.expectScreen('ServiceDetailPage', { leadId: closed.SITE_ID, dealerCode: 'DL001' });

    backend.failNext('get_favourites', 'Busy');
    await app.button('Back').click();
    await app.button('Try again').click();
    await expect(list.row(closed.SITE_ID)).toBeVisible();
  });
});
