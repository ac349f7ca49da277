import { expect, test } from '../support/test.ts';

test('a day reads the same whatever its spelling, and a label without a value is not there', async ({
  app,
  backend,
}) => {
  const lead = backend.addLead({
    CURRENT_STAGE: 'ORDER_LOGGING',
    FOLLOWUP_DATE_FORMATED: '',
    KITCHEN_READY_DATE_FORMATED: '2027-Jan-05',
  });
  await app.signIn('DESIGNER');
  await app.openLead('OrderLoggingDetailPage', lead);
  await expect(app.screen.getByText('05-01-2027')).toBeVisible();
  await expect(app.screen.getByText('Kitchen Ready Date')).toBeVisible();
  await expect(app.screen.getByText('Follow up date')).toBeHidden();
});
