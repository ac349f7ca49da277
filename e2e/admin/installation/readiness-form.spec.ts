import { ok } from '../../../backend/area.ts';
import { seedSite } from '../../../backend/areas/admin/sites/seed.ts';
import { seedReadiness } from '../../../backend/areas/installation/readiness.ts';
import { upload } from '../../support/admin-uploads.ts';
import { documentFile } from '../../support/files.ts';
import { expect, inAdminBuild, test } from '../../support/test.ts';

inAdminBuild();

const FORM = 'SitereadinessPage';
const EVIDENCE = 'Upload Site Readiness Evidence';
const SAVE = 'ADD_SITE_READINESS_FORM';

test("a supervisor's answers outlast the visit to the evidence, and are stored once", async ({
  app,
  backend,
}) => {
  const site = seedSite(backend.store, { CURRENT_STAGE: 'ORDER_LOG' });
  const asked = (isAssigned: string[]) => [
    {
      type: 'MANDATORY_YES',
      formQuestions: ['Floor?', 'Paint?'].map((name, index) => ({ name, isAssigned: isAssigned[index] })),
    },
  ];
  await app.signInAsAdmin({ DESIGNATION: 'SUPERVISOR' });
  backend.answerNext(
    'GET_SITE_READINESS_MASTER',
    ok([{ PROJECT_TYPE: 'modular', FORM_OPTIONS: [...asked(['', '']), null] }]),
  );
  await app.open(FORM, { param1: site });
  await app.field('No', app.field('Floor?')).check();
  await app.button('Submit Form').click();
  await app.answer('Site Readiness Evidence upload is mandatory !', 'OK');

  await app.step(EVIDENCE).click();
  await app.expectScreen('SitereadinessformPage');
  await upload(app, [documentFile('floor.pdf')]);
  await backend.lastSent('ADD_COMMENT2');
  await app.idle();
  await app.button('Back').click();
  await expect(app.step(EVIDENCE)).toContainText('Uploaded');
  await expect(app.field('No', app.field('Floor?'))).toBeChecked();
  await app.button('Submit Form').click();
  await app.answer('All radio options of Form must be selected', 'OK');

  await app.field('Yes', app.field('Paint?')).check();
  backend.refuseNext('UPDATE_SITE', 'Locked');
  await app.button('Submit Form').click();
  await app.answer('Site updation failed !', 'OK');
  await app.button('Submit Form').click();
  await app.expectScreen('LeadcapturePage');
  const FORM_OPTIONS = [...asked(['No', 'Yes']), { formQuestions: [], SITE_ID: site.SITE_ID }];
  expect(backend.sent(SAVE)).toMatchObject([
    { body: { PROJECT_TYPE: 'MODULAR', PCODE: 'P1010', FORM_OPTIONS } },
  ]);
  expect(backend.lead(site.SITE_ID)?.LAST_UPDATE_ACTIVITY).toBe('SITE_READINESS_FORM_SUBMITTED');
});

test("first answers that waited on the device give way to a colleague's newer form", async ({
  app,
  backend,
}) => {
  const site = seedSite(backend.store, { CURRENT_STAGE: 'ORDER_LOG' });
  const reopen = async () => {
    await app.signInAsAdmin({ DESIGNATION: 'SUPERVISOR' });
    await app.open(FORM, { param1: site });
  };
  await reopen();
  for (const no of await app.field('No').all()) await no.check();
  await app.step(EVIDENCE).click();
  await app.expectScreen('SitereadinessformPage');
  seedReadiness(backend.store, site);

  await reopen();
  await app.expectToast('recorded meanwhile');
  await expect(app.field('Yes').first()).toBeChecked();
  await app.field('No').first().check();
  await app.button('Submit Form').click();
  await app.expectScreen('LeadcapturePage');
  const answers = JSON.stringify((await backend.lastSent(SAVE)).body['FORM_OPTIONS']);
  expect(answers.match(/"No"/g)).toHaveLength(1);
});

test('a form that was not read is neither kept nor submitted, and others may only look', async ({
  app,
  backend,
}) => {
  const site = seedSite(backend.store, { CURRENT_STAGE: 'ORDER_LOG' });
  seedReadiness(backend.store, site);
  await app.signInAsAdmin({ DESIGNATION: 'SUPERVISOR' });
  backend.refuseNext('GET_SITE_READINESS_FORM', 'Busy');
  await app.open(FORM, { param1: site });
  await app.answer('Site Readiness Form fetching failed !', 'OK');
  await expect(app.button('Submit Form')).toBeDisabled();
  await app.step(EVIDENCE).click();
  const first = app.field('Yes').first();
  await expect(first).toBeChecked();
  await expect(app.button('Submit Form')).toBeEnabled();

  await app.store({ DESIGNATION: 'ADMIN' });
  await expect(first).toBeDisabled();
  await expect(app.button('Submit Form')).toBeHidden();
  await app.step(EVIDENCE).click();
  await app.expectScreen('SitereadinessformPage');
  expect(backend.sent('GET_SITE_READINESS_MASTER')).toEqual([]);
});
