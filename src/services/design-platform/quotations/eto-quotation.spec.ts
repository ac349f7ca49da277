import { strFromU8, unzipSync } from 'fflate';
import { describe, expect, it, vi } from 'vitest';
import { PASSWORD } from '../../../../backend/seed/users.ts';
import { TestApp } from '../../../testing/test-app';
import { FileOutput } from '../../files/file-output';
import { EtoQuotation } from './eto-quotation';

const INVALID = 'Invalid user ID or password.Please check your credentials and try again.!!';

async function start() {
  const app = await TestApp.signedIn();
  const { project } = app.addDesign();
  const saved = vi.spyOn(app.get(FileOutput), 'downloadBlobAsFileToNativeDevice').mockResolvedValue(true);
  async function download(userId = 'P1001', password = PASSWORD) {
    const ended = app.get(EtoQuotation).ETOAuthenticateAlertController(project.id, false, '7');
    const dialog = await app.overlays.dialog('ETO Login');
    expect(dialog.field('Enter password').type).toBe('password');
    dialog.press('Submit', { 'Enter User ID': userId, 'Enter password': password });
    return { dialog, ended };
  }
  return { app, saved, download };
}

describe('the ETO quotation', () => {
  it('is saved as a workbook after its own sign-in', async () => {
    const { app, saved, download } = await start();
    // In Base64 this password has a "+", which must reach the service as it is.
    app.store.users[1]!.password = 'Ab>';
    await (
      await download(' p1002 ', ' Ab> ')
    ).ended;

    expect(app.lastSent('zivav_dropdown')?.url).toMatch(/VERIFY_ETO&subCategoryType=UDEwMDI6QWI\+$/);
    expect(app.lastSent('etojson')?.query).toEqual({ isZorezLead: 'false' });
    const [file, ...name] = saved.mock.lastCall!;
    expect(name).toEqual(['SITE_ID-7', 'xlsx']);
    const workbook = Object.values(unzipSync(new Uint8Array(await file.arrayBuffer()))).map((part) =>
      strFromU8(part),
    );
    expect(workbook.join()).toContain('name="ETO Quotation"');
    expect(workbook.join()).toContain('Sink unit, two doors');
  });

  it('has the columns in their order, also where the first product leaves one empty', async () => {
    const { app } = await start();
    const products = [{ Item: 'Sink unit', Finish: null, Quantity: 1 }];
    app.answerNext('etojson', { status: 1, products });
    const [product] = (await app.get(EtoQuotation).getETOQuotationJSON('7', false)) ?? [];
    expect(Object.keys(product ?? {})).toEqual(['Item', 'Finish', 'Quantity']);
  });

  it.each([
    [' ', PASSWORD, 'User Id missing..., Please enter a valid User ID.!!'],
    ['P1001', '', 'Password missing..., Please enter a valid Password.!!'],
    ['  ', PASSWORD, INVALID],
    ['P1001', 'रसोई', INVALID],
  ])('is not given to "%s" with "%s"', async (userId, password, toast) => {
    const { app, download } = await start();
    const { dialog, ended } = await download(userId, password);
    await expect.poll(() => app.toasts, { timeout: 10_000 }).toEqual([toast]);
    dialog.press('Cancel');
    await ended;
    expect(app.traffic.sent('etojson')).toEqual([]);
  });

  it.each([
    ['zivav_dropdown', 400, INVALID],
    [
      'zivav_dropdown',
      500,
      'Unexpected technical error occured while verifying user ID and password.Please try again later.',
    ],
    ['etojson', 200, 'No ETO Quotation found for the given design.!!'],
    ['etojson', 500, 'Unable to download ETO Quotation,Please try again later.!! Out of order'],
  ])('writes no file and logs nothing when %s answers %i', async (operation, status, toast) => {
    const { app, saved, download } = await start();
    const logs = (['log', 'warn', 'error'] as const).map((level) => vi.spyOn(console, level));
    app.answerNext(operation, { status: 1, products: [], message: 'Out of order' }, status);
    const { dialog, ended } = await download();
    await expect.poll(() => app.toasts, { timeout: 10_000 }).toEqual([toast]);
    if (operation !== 'etojson') dialog.press('Cancel');
    await ended;
    for (const unwanted of [saved, ...logs]) expect(unwanted).not.toHaveBeenCalled();
  });
});
