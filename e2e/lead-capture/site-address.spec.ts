import { ok } from '../../backend/area.ts';
import type { LeadInfo } from '../../src/services/records/leads/lead.ts';
import type { App } from '../support/app.ts';
import { expect, inBothForms, test } from '../support/test.ts';

const STORED = {
  SITE_FLOOR_NUMBER: 4,
  SITE_ADDRESS_1: 'Flat 402',
  SITE_ADDRESS_2: 'Palm Grove',
  SITE_NEAR_BY_LANDMARK: 'Water tank',
  SITE_CITY: 'Nashik',
  SITE_STATE: 'Maharashtra',
  SITE_PINCODE: 422001,
  SITE_LOCATION_URL: '',
};

const openAddress = (app: App, lead: LeadInfo, leadOwnerDesignation = 'DESIGNER') =>
  app.openLead('SiteAddressPage', lead, { leadOwnerDesignation });

inBothForms(() => {
  test('an address is recorded with the help of the place search', async ({ app, backend }) => {
    const lead = backend.addLead();
    await app.signIn('DESIGNER');
    await openAddress(app, lead);
    await expect(app.button('Submit')).toBeDisabled();
    await expect(app.field('State').locator('option').nth(1)).toHaveText('Andaman and Nicobar Islands');
    await app.field('Floor Number').fill('7');
    await app.field('Address Line 1').fill(' Flat 702 ');
    await app.field('Address Line 2').fill('Lotus Heights');
    await app.field('Near By Landmark').fill('Panagal Park');

    await app.button('Edit location').click();
    await app.field('Site Location').fill('chennai nagar');
    await app.screen.getByRole('option', { name: 'T. Nagar, Chennai' }).click();
    await expect(app.screen.getByTitle('Site', { exact: true })).toBeAttached();
    await app.button('Confirm Location').click();
    await app.button('Submit').click();

    await app.expectScreen('DashboardPage');
    expect(Object.entries((await backend.lastSent('POST add_siteaddress')).body)).toEqual(
      Object.entries({
        SITE_ID: lead.SITE_ID,
        USER_ID: 'P1001',
        AGENT_CODE: 'DL001',
        SITE_FLOOR_NUMBER: '7',
        SITE_ADDRESS_1: 'Flat 702',
        SITE_ADDRESS_2: 'Lotus Heights',
        SITE_NEAR_BY_LANDMARK: 'Panagal Park',
        SITE_CITY: 'Chennai',
        SITE_STATE: 'Tamil Nadu',
        SITE_PINCODE: '600017',
        SITE_LOCATION_URL: 'NA',
        PAN_NO: '',
        GST_NO: '',
      }),
    );

    await openAddress(app, lead);
    await expect(app.field('Address Line 1')).toHaveValue('Flat 702');
    await app.button('https://maps.example.com/?ll=13.0418,80.2341').click();
    await app.expectScreen('SiteDirectionPage');
  });
});

test('a place names its state also when the list of states comes later', async ({ app, backend }) => {
  await app.signIn('DESIGNER');
  backend.failNext('zivav_dropdown?categoryType=INDIAN_STATES');
  await openAddress(app, backend.addLead());
  const pick = async (place: string) => {
    await app.button('Edit location').click();
    await app.field('Site Location').fill(place);
    await app.screen.getByRole('option').first().click();
    await app.button('Confirm Location').click();
  };
  await pick('chennai nagar');
  await expect(app.field('City')).toHaveValue('Chennai');
  await app.button('Try again').click();
  await expect(app.field('State')).toHaveValue('Tamil Nadu');
  await pick('dadar');
  await expect(app.field('State')).toHaveValue('Maharashtra');
  await expect(app.field('State').locator('option').nth(1)).toHaveText('Andaman and Nicobar Islands');
});

test('Back leads from the map to the address, as it was typed', async ({ app, backend }) => {
  await app.signIn('DESIGNER');
  await openAddress(app, backend.addLead());
  await app.fill({ 'Address Line 1': 'Flat 702', City: 'Chennai' });
  await app.button('Edit location').click();
  await expect(app.field('Address Line 1')).toHaveCount(0);
  await app.button('Back').click();
  await expect(app.field('Address Line 1')).toHaveValue('Flat 702');
  await expect(app.field('City')).toHaveValue('Chennai');
  await app.button('Back').click();
  await app.answer('Do you want to discard the changes?', 'NO');
});

test('each broken rule has its message, and keeps Submit disabled', async ({ app, backend }) => {
  await app.signIn('DESIGNER');
  backend.answerNext('GET add_siteaddress', { USER_DATA: [{ ...STORED, SITE_PINCODE: 42200 }] });
  await openAddress(app, backend.addLead());
  await expect(app.field('Pincode')).toHaveAccessibleDescription('Please Enter Valid Pincode.');
  await app.field('Pincode').fill('422001');

  for (const [label, wrong, message, right] of [
    ['Floor Number', '', 'Please Enter Floor No.', '0'],
    ['Floor Number', ' ', 'Please Enter Valid Floor No.', '12'],
    ['Address Line 1', 'a'.repeat(19), 'Address line 1 should be 18 characters only.', 'a'.repeat(18)],
    ['Address Line 2', 'a'.repeat(36), 'Address line 2 should be 35 characters only.', 'a'.repeat(35)],
    ['Near By Landmark', 'a'.repeat(36), 'Landamrk should not exceed 35 characters.', 'a'.repeat(35)],
    ['City', 'a'.repeat(31), 'City length should be 30 characters only.', 'a'.repeat(30)],
    ['Pincode', '42200a', 'Please Enter Valid Pincode.', '422002'],
    ['PAN Number', 'a'.repeat(41), 'Pan No length should be 40 characters only.', ''],
    ['GST Number', 'a'.repeat(41), 'GST No length should be 40 characters only.', ''],
  ] as const) {
    await app.field(label).fill(wrong);
    await expect(app.field(label)).toHaveAccessibleDescription(message);
    await expect(app.button('Submit')).toBeDisabled();
    await app.field(label).fill(right);
    await expect(app.button('Submit')).toBeEnabled();
  }

  await app.field('Address Line 2').fill('   ');
  await app.button('Submit').click();
  await expect(app.field('Address Line 2')).toHaveAccessibleDescription('Please Enter Address Line 2.');
  expect(backend.sent('POST add_siteaddress')).toEqual([]);
});

test('an address stays on the screen when it is refused, or its reply is empty', async ({ app, backend }) => {
  await app.signIn('DESIGNER');
  await openAddress(app, backend.addLead({ CURRENT_STAGE: 'DESIGN' }));
  await app.field('City').fill('Satara');

  backend.refuseNext('POST add_siteaddress', 'The site is locked');
  await app.field('City').press('Enter');
  await app.expectToast('The site is locked');
  backend.traffic.interceptNext('POST add_siteaddress', () => new Response(''));
  await app.field('City').press('Enter');
  await app.expectToast('Something went wrong.');
  await expect(app.field('City')).toHaveValue('Satara');
});

test('a refused read is no address, and blanks nothing', async ({ app, backend }) => {
  await app.signIn('DESIGNER');
  const lead = backend.addLead({ CURRENT_STAGE: 'DESIGN' });
  backend.refuseNext('GET add_siteaddress', 'Busy');
  await openAddress(app, lead);
  await app.expectToast('Busy');
  await expect(app.button('Submit')).toHaveCount(0);

  backend.refuseNext('GET add_siteaddress', 'NO DATA FOUND');
  await app.button('Try again').click();
  await expect(app.field('City')).toHaveValue('');
});

test('what a colleague has stored meanwhile is not undone', async ({ app, backend }) => {
  await app.signIn('DESIGNER');
  const lead = backend.addLead({ CURRENT_STAGE: 'DESIGN' });
  await openAddress(app, lead);
  await app.field('City').fill('Satara');
  backend.answerNext('GET add_siteaddress', ok([{ ...STORED, PAN_NO: 'ABCDE1234F' }]));
  await app.button('Submit').click();
  await app.expectScreen('DashboardPage');
  expect((await backend.lastSent('POST add_siteaddress')).body).toMatchObject({
    SITE_CITY: 'Satara',
    PAN_NO: 'ABCDE1234F',
  });
});

test('Back asks before it drops an address that was typed', async ({ app, backend }) => {
  await app.signIn('DESIGNER');
  await openAddress(app, backend.addLead({ CURRENT_STAGE: 'DESIGN' }));
  await app.field('City').fill('Satara');
  await app.button('Back').click();
  await app.answer('Do you want to discard the changes?', 'NO');
  await expect(app.field('City')).toHaveValue('Satara');
  await app.button('Back').click();
  await app.answer('Do you want to discard the changes?', 'YES');
  await app.expectScreen('DashboardPage');
});

test('without a link, a position or a chosen place, the way leads back to the form as it was', async ({
  app,
  backend,
}) => {
  await app.signIn('DESIGNER');
  backend.answerNext('GET add_siteaddress', { USER_DATA: [STORED] });
  await openAddress(app, backend.addLead());

  await app.button('Edit location').click();
  await app.button('Use Your Current Location').click();
  await expect(app.screen).toContainText('Your position is not available.');
  await app.button('Confirm Location').click();

  await expect(app.field('City')).toHaveValue('Nashik');
  await expect(app.button('Submit')).toBeEnabled();
});

test.describe('at the site', () => {
  test.use({ permissions: ['geolocation'], geolocation: { latitude: 18.509, longitude: 73.81 } });

  test('the current location fills in the locality', async ({ app, backend }) => {
    await app.signIn('DESIGNER');
    await openAddress(app, backend.addLead());

    await app.button('Edit location').click();
    await app.button('Use Your Current Location').click();
    await expect(app.screen.locator('footer')).toContainText('Kothrud, Pune');
    await app.button('Confirm Location').click();
    await expect(app.field('Pincode')).toHaveValue('411038');
  });

  test('a position whose address cannot be looked up is kept', async ({ app, backend }) => {
    await app.signIn('DESIGNER');
    await openAddress(app, backend.addLead());
    backend.failNext('places/reverse');

    await app.button('Edit location').click();
    await app.button('Use Your Current Location').click();
    await expect(app.screen.locator('footer')).toContainText('18.509,73.81');
  });
});

test('the search waits for a pause, drops the request before, and tells a failure', async ({
  app,
  backend,
  page,
}) => {
  await app.signIn('DESIGNER');
  await openAddress(app, backend.addLead());
  await app.button('Edit location').click();
  const search = app.field('Site Location');

  const release = backend.holdNext('places/api');
  await page.clock.install();
  await page.clock.pauseAt(Date.now() + 5000);
  await search.pressSequentially('pune');
  await page.clock.resume();
  const { query, headers } = await backend.lastSent('places/api');
  expect(query).toMatchObject({ q: 'pune', lang: 'en' });
  expect(Object.keys(headers).filter((name) => /^(authorization|app)/.test(name))).toEqual([]);

  const dropped = page.waitForEvent('requestfailed');
  await search.fill('dadar');
  expect((await dropped).url()).toContain('q=pune');
  release();
  await expect(app.screen.getByRole('option')).toHaveText([/Dadar, Mumbai/]);
  expect(backend.sent('places/api')).toHaveLength(2);

  await search.fill('atlantis');
  await expect(search).toHaveAccessibleDescription('No place found.');
  backend.failNext('places/api');
  await search.fill('baner');
  await expect(search).toHaveAccessibleDescription(/The search failed/);
  await app.button('Confirm Location').click();
  await expect(app.field('City')).toBeEditable();
});

for (const [designation, group, mayEdit] of [
  ['OLD_ZAZA_DESIGNER', 'DESIGNER', true],
  ['ADMIN', 'TC', true],
  ['SUPERVISOR', 'DESIGNER', false],
  ['D&O', 'D&O', false],
] as const) {
  test(`${designation} ${mayEdit ? 'edits' : 'only reads'} the address of a lead with ${group}`, async ({
    app,
    backend,
  }) => {
    await app.signIn(designation);
    await openAddress(app, backend.addLead({ CURRENT_STAGE: 'DESIGN' }), group);

    await expect(app.field('City')).toHaveValue('Pune');
    await expect(app.field('City')).toBeEnabled({ enabled: mayEdit });
    await expect(app.button('Edit location')).toHaveCount(Number(mayEdit));
    await expect(app.button('Submit')).toHaveCount(Number(mayEdit));
  });
}
