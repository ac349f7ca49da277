import { seedKrf } from '../../../backend/areas/admin/design/krf.ts';
import type { App } from '../../support/app.ts';
import { expect, inAdminBuild, inBothForms, test } from '../../support/test.ts';

inAdminBuild();

const openForm = (app: App, param1: object, param3 = 'SitevisitdetailPage') =>
  app.open('KrfPage', { param1, param3 });
const expectSection = (app: App, name: string) =>
  expect(app.tab(name)).toHaveAttribute('aria-selected', 'true');
const choose = (app: App, question: string, answer: string) => app.field(answer, app.field(question)).check();

inBothForms(() => {
  test('a new form is saved incomplete, reopened, and goes on once its section is complete', async ({
    app,
    backend,
  }) => {
    const site = backend.addSite({ CURRENT_STAGE: 'SITE_VISIT' });
    await app.signInAsAdmin();
    await openForm(app, site);

    await choose(app, 'Would you like a wardrobe as well?', 'Yes');
    await app.field('Is it a new property or a renovation?').selectOption('Renovation');
    const days = app.field('Within how many days should it be delivered?');
    await days.click();
    // The first click selects the old value, and this one goes into the selection, as each does in Safari.
    await days.click();
    await app.page.keyboard.type('4x5');
    await app.button('Next').click();
    await app.answer('All values are mandatory for Kitchen Info !!!', 'OK');
    await expect(app.screen.getByText('Please answer this.')).toHaveCount(5);
    expect((await backend.lastSent('ADD_KRF')).body).toMatchObject({
      SITE_ID: site.SITE_ID,
      CUST_ID: site.CUST_ID,
      AGENT_CODE: '',
      PCODE: 'P1010',
      KITCHEN_INFO: [
        { wardrobe: 'Yes', KitchenIn: 'Renovation', TypeOfHome: '', kitchneDeliveryPeriod: '45' },
      ],
    });

    await app.pressBack();
    await app.expectScreen('LeadcapturePage');
    await openForm(app, site);
    await expect(app.field('Is it a new property or a renovation?')).toHaveValue('Renovation');
    await app.field('What kind of home is it?').selectOption('Rented');
    await app.field('What kind of kitchen do you want?').selectOption('Existin Civil');
    for (const box of await app.screen.locator('textarea').all()) await box.fill('Nothing');
    await app.button('Next').click();
    await expectSection(app, 'Cooking Zone');

    await choose(app, 'Do you want a chimney?', 'Yes');
    await app.field('Chimney Size').fill('60 cm');
    await app.button('Save').click();
    await app.answer('KRF saved successfully', 'OK');
    expect((await backend.lastSent('ADD_KRF', 3)).body).toMatchObject({
      COOKING_ZONE: [{ Chimney: 'Yes', ChimneySize: '60 cm', NumberOfpeople: '0_0' }],
    });
    const steps = backend.store.history.filter(({ SITE_ID }) => SITE_ID === site.SITE_ID);
    expect(steps.filter((step) => step.LAST_UPDATE_ACTIVITY === 'KRF')).toHaveLength(1);
  });
});

test('a form that could not be read is not offered, and a refused submit loses nothing', async ({
  app,
  backend,
}) => {
  const site = backend.addSite({ CURRENT_STAGE: 'SITE_VISIT' });
  seedKrf(backend.store, site);
  await app.signInAsAdmin();
  backend.failNext('GET_KRF');
  await openForm(app, site);
  await app.answer('KRF fetching failed !', 'OK');
  await expect(app.button('Save')).toHaveCount(0);
  await app.button('Try again').click();

  await app.tab('Dry Storage').click();
  await app.field('Mixer').uncheck();
  await expect(app.field('Mixer Size')).toHaveValue('0');
  await app.field('Juicer').check();
  await app.field('Juicer Size').fill('1 l');
  await app.tab('Other Options').click();
  await app.field('Handles of the loft').fill('');
  await app.button('Submit').click();
  await app.answer('All values are mandatory for Other Options !!!', 'OK');
  expect(backend.sent('ADD_KRF')).toEqual([]);

  await app.field('Handles of the loft').fill('G_profile: gold');
  await expect(app.field('Handles of the loft')).toHaveValue('Gprofile gold');
  backend.refuseNext('ADD_KRF', 'Locked');
  await app.button('Submit').click();
  await app.answer(/KRF form failed to update.*Locked/, 'OK');
  await app.button('Submit').click();
  await app.expectScreen('LeadcapturePage');
  expect((await backend.lastSent('ADD_KRF', 2)).body).toMatchObject({
    WET_ZONE: [{ Type: 'RO', WaterPot: 'No', ThaliPlacement: 'Thali basket' }],
    DRY_ZONE: [{ Small_Applicances: 'Juicer_Rice Cooker_', Mixer_Size: 0, Juicer_Size: '1 l' }],
    OTHER: [{ HandleOptionSelected: 'In Base:Profile_In Wall:Push to open_In Loft:Gprofile gold_' }],
  });
});

test('what is typed while a save hangs is still to be saved, and while a submit hangs nobody types', async ({
  app,
  backend,
}) => {
  const site = backend.addSite({ CURRENT_STAGE: 'SITE_VISIT' });
  seedKrf(backend.store, site);
  await app.signInAsAdmin();
  await openForm(app, site);
  await app.tab('Other Options').click();
  const wishes = app.field('Other Requirements');
  const hanging = async (button: string) => {
    const calls = backend.sent('ADD_KRF').length;
    const release = backend.holdNext('ADD_KRF');
    await app.button(button).click();
    await backend.lastSent('ADD_KRF', calls + 1);
    await app.pressBack();
    return release;
  };

  await wishes.fill('A wine rack');
  const save = await hanging('Save');
  await wishes.fill('A wine rack and a bar');
  await app.button('Save').click();
  save();
  await app.expectToast('What you have typed since is not saved yet.');
  await app.answer('KRF saved successfully', 'OK');
  await expect(wishes).toHaveValue('A wine rack and a bar');

  const submit = await hanging('Submit');
  await expect(wishes).toBeDisabled();
  submit();
  await app.expectScreen('LeadcapturePage');
  expect(JSON.stringify((await backend.lastSent('ADD_KRF', 2)).body)).toContain('A wine rack and a bar');
});

test('whoever leaves while a save hangs hears no more of what was given up', async ({ app, backend }) => {
  const site = backend.addSite({ CURRENT_STAGE: 'SITE_VISIT' });
  seedKrf(backend.store, site);
  await app.signInAsAdmin();
  await openForm(app, site);
  await app.tab('Other Options').click();
  const release = backend.holdNext('ADD_KRF');
  await app.button('Save').click();
  await backend.lastSent('ADD_KRF');
  await app.pressBack();
  await app.field('Other Requirements').fill('A bar');
  await app.pressBack();
  await app.answer('A step is still on its way', 'YES');
  await app.expectScreen('LeadcapturePage');
  release();
  await app.answer('KRF saved successfully', 'OK');
  await expect(app.toasts).not.toContainText('not saved yet', { timeout: 1 });
});

test('from the task history the form is only shown, and a tab tests the section before it', async ({
  app,
  backend,
}) => {
  const site = backend.addSite({ CURRENT_STAGE: 'DESIGN' });
  seedKrf(backend.store, site, { WET_ZONE: [{}] });
  await app.signInAsAdmin();
  await openForm(app, site, 'TaskHistoryPage');

  await app.tab('Dry Storage').click();
  await app.answer('All values are mandatory for Wet Zone !!!', 'OK');
  await expectSection(app, 'Kitchen Info');
  await app.tab('Other Options').click();
  await expect(app.field('Pelmet light')).toBeChecked();
  await expect(app.screen.locator('form :is(input, select, textarea, button):enabled')).toHaveCount(0);
});
