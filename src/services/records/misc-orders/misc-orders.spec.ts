import { expect, it } from 'vitest';
import { seedMiscOrder } from '../../../../backend/areas/misc-orders/seed.ts';
import { TestApp } from '../../../testing/test-app';
import { editLines, resubmitting } from './edit-lines';
import { MiscOrders } from './misc-orders';
import { valuesOf } from './product-values';

it('corrects an order once more after a try that got no answer, without a question', async () => {
  const app = await TestApp.signedIn('SUPERVISOR');
  const { lead } = app.addDesign({}, { CURRENT_STAGE: 'INSTALLATION' });
  const { SITE_ID } = lead;
  const stored = seedMiscOrder(app.store, lead, 'ILF_REFFERED_BACK');
  const orders = app.get(MiscOrders);
  const seen = (await orders.getMiscById(SITE_ID, stored.MISC_ORDER_ID))!;
  const colour = (detailsColour: string) => {
    const lines = seen.PRODUCT.map((loaded) => ({ loaded, values: { ...valuesOf(loaded), detailsColour } }));
    const author = { UPDATED_BY: 'P1002' };
    return orders.edit(
      SITE_ID,
      seen,
      editLines(lines, resubmitting({ ...stored, SITE_ID }, 'P1002'), author),
    );
  };

  app.loseReply('edit_miscorderdetails', 'getMiscOrder');
  await expect(colour('Sage')).rejects.toThrow('Unclear');
  await colour('Teal');
  expect(stored.PRODUCT[0]?.COLOR).toBe('Teal');
});
