import { day } from '../../backend/dates.ts';
import { changeLead } from '../../backend/store/leads.ts';
import { documentFile, pictureFile, PictureList } from '../support/files.ts';
import { expect, inBothForms, test } from '../support/test.ts';
import { addVisit } from './visit.ts';

inBothForms(() => {
  test("a designer's site visit runs from the list to the design stage", async ({ app, backend, list }) => {
    const { SITE_ID, EMAIL = '' } = addVisit(backend);
    await app.signIn('DESIGNER');
    await app.openFromMenu('Site Visit');
    await list.open(SITE_ID);

    await app.button('Yes').click();
    await app.field('UTR/Cheque No./Cash', app.overlay).fill('Cash');
    await app.button('₹ 1,000', app.overlay).click();
    await app.button('Submit', app.overlay).click();
    await expect(app.button('Generate Receipt')).toBeVisible();

    const address = app.screen.getByRole('button', { name: 'Complete Site Address' });
    await expect(address).toContainText('Pending');
    await address.click();
    await app.expectScreen('SiteAddressPage');
    changeLead(backend.store, backend.user('DESIGNER'), SITE_ID, { COMPLETE_SITE_ADDRESS_YN: 'YES' });
    await app.button('Back').click();
    await expect(address).toContainText('Completed');

    await app.pickDate('ISM Date', day(-1));
    await app.field('Type Of Construction').selectOption('Renovation');
    await app.field('Type Of Site').selectOption('Apartment');
    await app.field('No', app.field('Layout Received')).check();
    await app.button('Save').click();
    await expect(app.screen).toContainText('An answer is saved.');

    await new PictureList(app, 'Kitchen Measurement').choose(documentFile('walls.pdf'));
    await backend.lastSent('POST image_uploaded', 1);
    await new PictureList(app, 'Site Condition').choose(pictureFile('north.png'), pictureFile('east.png'));
    await backend.lastSent('POST image_uploaded', 2);
    await expect(app.button('Initiate Design')).toBeDisabled();
    await new PictureList(app, 'KRF').takePhoto();
    await backend.lastSent('POST image_uploaded', 3);

    await app.button('Initiate Design').click();
    await app.answer(EMAIL, 'YES');
    await app.answer('The lead has been moved to design stage.', 'OK');

    await app.expectScreen('DesignListPage');
    await expect(list.row(SITE_ID)).toBeVisible();
    const { body } = await backend.lastSent('update_site');
    expect(body).not.toHaveProperty('OWNER_GROUP');
    expect(body).toMatchObject({
      CURRENT_STAGE: 'DESIGN',
      LAST_UPDATE_ACTIVITY: 'INITIATE_DESIGN',
      ISM_DATE: day(-1),
      LAYOUT_RECEIVED: false,
      MONEY_RECEIVED: '1000',
    });
  });
});
