import { strFromU8, unzipSync } from 'fflate';
import { linkOpenedBy } from '../support/files.ts';
import { expect, test } from '../support/test.ts';

test('a report is downloaded as a spreadsheet, and the help document opens', async ({
  app,
  backend,
  request,
}) => {
  backend.addLead({ CUSTOMER_NAME: 'Zubin Contractor' });
  await app.signIn('DESIGNER');
  await app.openFromMenu('Reports');
  const reports = app.screen.getByRole('listitem');
  await expect(reports).toHaveCount(7);
  await expect(reports.first()).toContainText('1. All Leads');

  const file = await request.get(await linkOpenedBy(app.button('DOWNLOAD', reports.first())));
  const texts = Object.values(unzipSync(await file.body())).map((part) => strFromU8(part));
  expect(texts.join()).toContain('Zubin Contractor');
  expect((await backend.lastSent('POST reports')).body).toEqual({
    USER_ID: 'P1001',
    AGENT_CODE: 'DL001',
    REPORT_NAME: 'All Leads',
    USER_DESIGNATION: 'DESIGNER',
    REPORT_ID: expect.anything(),
  });

  const help = await request.get(await linkOpenedBy(app.button('Reports Working Process PDF')));
  expect(await help.text()).toContain('Working with reports');

  backend.refuseNext('POST reports', 'The report is being rebuilt');
  await app.button('DOWNLOAD', reports.last()).click();
  await app.expectToast('The report is being rebuilt');
});

test('a list that failed is not taken for an empty one', async ({ app, backend }) => {
  await app.signIn('RM');
  backend.failNext('GET reports', 'Busy');
  await app.open('ReportsPage');
  await app.expectToast('Busy');

  await app.button('Try again').click();
  await expect(app.screen).toContainText('There are no reports for your role.');
});

test('a report that takes long holds up no other', async ({ app, backend }) => {
  await app.signIn('DESIGNER');
  await app.open('ReportsPage');
  const reports = app.screen.getByRole('listitem');
  const arrive = backend.holdNext('POST reports');
  await app.button('DOWNLOAD', reports.first()).click();
  await backend.lastSent('POST reports');
  await app.pressBack();
  backend.refuseNext('POST reports', 'The report is being rebuilt');
  await app.button('DOWNLOAD', reports.last()).click();
  await app.expectToast('The report is being rebuilt');
  arrive();
});
