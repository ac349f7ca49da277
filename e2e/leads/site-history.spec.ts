import { seedComment } from '../../backend/seed/comments.ts';
import { samplePicture } from '../../backend/seed/drawings.ts';
import { seedImageList } from '../../backend/seed/pictures.ts';
import { changeLead } from '../../backend/store/leads.ts';
import type { LeadInfo, Stage } from '../../src/services/records/leads/lead.ts';
import type { App } from '../support/app.ts';
import { linkOpenedBy } from '../support/files.ts';
import { expect, inBothForms, test } from '../support/test.ts';

/** Opens a lead's history. Any detail with this tab would do, since it shows each lead that it is given. */
async function openHistory(app: App, lead: LeadInfo): Promise<void> {
  await app.signIn('DESIGNER');
  await app.openLead('SiteVisitDetailPage', lead);
  await app.tab('Site History').click();
}

async function openGroup(app: App, title: string) {
  await app.button(title).click();
  return app.screen.getByRole('region', { name: title, exact: true });
}

const LOOKUPS: [stage: Stage, comments: number, packingLists: number][] = [
  ['ORDER_LOGGING', 0, 0],
  ['ORDER_LOG', 1, 0],
  ['DISPATCH', 2, 1],
];

for (const [CURRENT_STAGE, comments, packingLists] of LOOKUPS) {
  test(`a lead in ${CURRENT_STAGE} is asked only for what it can have`, async ({ app, backend }) => {
    // Without a sales order, the lead has no packing list.
    await openHistory(app, backend.addLead({ CURRENT_STAGE, SO_NUMBER: '' }));
    for (const title of [
      'KRF Document',
      'Site Readiness',
      'Packing List',
      'Misc Packing List',
      'Misc Documents',
    ]) {
      await expect(await openGroup(app, title)).toContainText('Nothing here yet.');
    }
    const operations = [
      'image_history',
      'GET_COMMENT2',
      'get_delivery_doc',
      'groupBy_misc_packing_list',
      'site_history',
    ];
    expect(operations.map((name) => backend.sent(name).length)).toEqual([
      1,
      comments,
      packingLists,
      packingLists,
      0,
    ]);
  });
}

test('each group shows its own documents, and one that fails spares the others', async ({ app, backend }) => {
  const lead = backend.addLead({ CURRENT_STAGE: 'INSTALLATION' });
  const stored = (name: string) => `${backend.url}/store/roderero/${name}`;
  seedImageList(backend.store, lead, 'SITE_VISIT_KITCHEN_MEASUREMENT', [
    { name: 'floor-plan.JPG', bytes: samplePicture('floor-plan') },
  ]);
  for (const ATTACHMENT_URL of [[], [stored('broken%20door.jpg'), stored('second.jpg')]]) {
    seedComment(backend.store, lead, {
      COMMENT_TITLE: 'MISC_DOCUMENTS',
      COMMENT_BODY: 'MISC_ORDER_IMAGE',
      ATTACHMENT_URL,
    });
  }
  const packed = (soNumber: string) => ({ soNumber, siteID: lead.SITE_ID, pdfLink: stored('list.pdf') });
  backend.answerNext('get_delivery_doc', { DATA: [packed('71'), packed('')] });
  backend.failNext('groupBy_misc_packing_list', 'The factory does not answer');
  await openHistory(app, lead);
  await app.expectToast('The factory does not answer');
  const failed = await openGroup(app, 'Misc Packing List');
  await expect(failed).toContainText('could not be loaded');
  await app.button('Try again', failed).click();
  await expect(failed).toContainText('Nothing here yet.');

  const lines = app.screen.getByRole('listitem');
  await openGroup(app, 'Packing List');
  await expect(lines).toHaveText(['1.So No-71', `2.Site ID-${lead.SITE_ID}`]);
  await openGroup(app, 'Misc Documents');
  await expect(lines).toHaveText(['1.broken door.jpg']);
  expect(await linkOpenedBy(lines.getByRole('button'))).toMatch(
    /zivav_blob_url.*broken%20door.jpg\?apikey=./,
  );

  await (await openGroup(app, 'Site Measurement Images')).getByRole('button', { name: /floor-plan/ }).click();
  await expect(app.overlay.getByRole('img')).toHaveJSProperty('naturalWidth', 512);
  await expect(app.button('Delete', app.overlay)).toHaveCount(0);
  await app.button('Close', app.overlay).click();

  await app.button('Site Closure Images').click();
  await app.expectScreen('ClosureImagesPage', {
    leadId: lead.SITE_ID,
    dealerCode: 'DL001',
    comingFrom: 'HISTORY1',
  });
});

test('an odd entry hides no other document', async ({ app, backend }) => {
  const IMAGE_DATA = [
    null,
    { IMAGE_PATH: null, IMAGE_CAPTION: null },
    { IMAGE_PATH: 'a.pdf', IMAGE_CAPTION: 'Survey' },
  ];
  const USER_DATA = [{ SITE_VISIT: [{ IMAGE_DATA }] }, { SITE_VISIT_KRF: [{ IMAGE_DATA }] }];
  backend.answerNext('image_history', { SUCCESS: 1, USER_DATA });
  await openHistory(app, backend.addLead({ CURRENT_STAGE: 'DESIGN' }));
  for (const title of ['KRF Document', 'Site Measurement Images'])
    await expect(await openGroup(app, title)).toContainText('Survey');
});

inBothForms((isPhone) => {
  test('the history is loaded each time it is chosen, and starts folded', async ({ app, backend }) => {
    const lead = backend.addLead({ CURRENT_STAGE: 'DISPATCH' });
    changeLead(backend.store, backend.user('SUPERVISOR'), lead.SITE_ID, {
      LAST_UPDATE_ACTIVITY: 'TRUCK_BOOKED',
    });
    const choose = (tab: string) =>
      isPhone ? app.swipe(tab === 'HISTORY' ? 'left' : 'right') : app.tab(tab).click();
    await openHistory(app, lead);
    await openGroup(app, 'KRF Document');

    await choose('HISTORY');
    await expect(app.screen.getByRole('heading', { level: 2 })).toHaveText(
      'Site Visit,Design,Book Kitchen,DNO,Ho Tech Check,Order Logging,Manufacturing,Dispatch'.split(','),
    );
    await app.button('View more').click();
    await expect(app.screen).toContainText('Truck Booked');

    await choose('DOCUMENTS');
    await expect(app.button('KRF Document')).toHaveAttribute('aria-expanded', 'false');
    await choose('HISTORY');
    await backend.lastSent('site_history', 2);
    await expect(app.screen).not.toContainText('Truck Booked');
    expect(backend.sent('image_history')).toHaveLength(1);

    await app.button('Dispatch Details').click();
    await app.expectScreen('DispatchDetailsViewPage', { leadId: lead.SITE_ID, dealerCode: 'DL001' });
  });
});
