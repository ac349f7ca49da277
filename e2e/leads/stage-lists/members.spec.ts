import { ok } from '../../../backend/area.ts';
import type { LeadInfo, Stage } from '../../../src/services/records/leads/lead.ts';
import { expect, inBothForms, test } from '../../support/test.ts';
import { DESIGNATIONS, FINISH, MEMBERS, SOURCE } from './members.ts';

const WHITE = /rgb\(255, 255, 255\)|rgba\(0, 0, 0, 0\)/;
const GREY = 'rgb(238, 238, 238)';

const NAMES = ['Client Name', 'SQ Name'];
/** The labels by which lists, layouts and users differ. A list can have others too, which aren't compared. */
const LABELS = [...NAMES, 'Site ID', 'Project Type', SOURCE, FINISH, 'DSS', 'Created On'];

const SHORT_NAMES: Record<string, string> = {
  'Move to lost': 'lost',
  'Add to favourites': 'heart',
  'View designs': 'documents',
};

const inStage = (stage: Stage): Partial<LeadInfo> =>
  stage.startsWith('INSTALLATION')
    ? { CURRENT_STAGE: 'INSTALLATION', INSTALLATION_PHASE: stage }
    : { CURRENT_STAGE: stage };

inBothForms((isPhone) => {
  for (const designation of DESIGNATIONS) {
    test(`what ${designation} sees of each list`, async ({ app, backend, list }) => {
      const CREATED_BY = backend.user(designation).USERNAME;
      await app.signIn(designation);

      for (const { screen, stage, sees, path = 'get_sitestatus' } of MEMBERS) {
        await test.step(screen, async () => {
          const { SITE_ID } = backend.addLead({ ...inStage(stage), CREATED_BY });
          const sight = sees[designation] ?? sees.others;
          const earlier = backend.sent(path).length;
          await app.open(screen);
          if (sight === 'no rows') {
            await backend.lastSent(path, earlier + 1);
            await app.settle();
            await expect(list.rows.or(list.searchBox)).toHaveCount(0);
            return;
          }

          const [search, extra, card, table] = sight;
          await expect(list.row(SITE_ID)).toBeVisible();
          const icons = (await list.icons(SITE_ID)).map((name) => SHORT_NAMES[name] ?? name.toLowerCase());
          expect(icons.join(' ')).toBe(isPhone ? card : table);
          const createdOn = stage === 'LEAD_CREATION' ? 'Created On' : '';
          const labels = isPhone
            ? [...NAMES, createdOn, 'Project Type', 'Site ID', ...[extra].flat()]
            : ['Site ID', ...NAMES, 'Project Type', ...[extra].flat(), 'DSS', createdOn];
          expect(await list.labels(list.row(SITE_ID), LABELS)).toEqual(labels.filter(Boolean));
          await expect(list.searchBox).toHaveCount(search === 'none' ? 0 : 1);
          await expect(app.screen.getByRole('switch')).toHaveCount(search === 'switch' ? 1 : 0);
        });
      }
    });
  }

  test('D&O users see their own leads on white', async ({ app, backend, list }) => {
    const [theirs, designers] = ['D&O', 'DESIGNER'].map(
      (OWNER_GROUP) => backend.addLead({ CURRENT_STAGE: 'D&O_APPROVAL', OWNER_GROUP }).SITE_ID,
    );
    await app.signIn('D&O');
    await app.open('DnoApprovalListPage');
    await app.page.mouse.move(0, 0);
    await expect(list.row(theirs!)).toHaveCSS('background-color', WHITE);
    await expect(list.row(designers!)).toHaveCSS('background-color', GREY);
  });
});

for (const member of MEMBERS) {
  const { screen, title, stage, opens, queriesFrom, tag = '', greys, path = 'get_sitestatus' } = member;

  test(`${screen} lists its stage and opens its screens`, async ({ app, backend, list }) => {
    const own = backend.addLead({ ...inStage(stage), OWNER_GROUP: 'DESIGNER', IS_QUENTA: true });
    const held = backend.addLead({ ...inStage(stage), OWNER_GROUP: 'TC' });
    await app.signIn('DESIGNER');
    await app.open(screen);
    await app.page.mouse.move(0, 0);

    await expect(app.screen.getByRole('heading', { level: 1 })).toHaveText(title);
    await expect(list.row(own.SITE_ID).getByRole('cell').first()).toHaveText(`${own.SITE_ID} ${tag}`);
    await expect(list.row(own.SITE_ID)).toHaveCSS('background-color', WHITE);
    await expect(list.row(held.SITE_ID)).toHaveCSS('background-color', greys ? GREY : WHITE);
    expect((await backend.lastSent(path)).body).toEqual({
      AGENT_CODE: 'DL001',
      CURRENT_STAGE: stage,
      USER_ID: 'P1001',
      LIMIT: 50,
      OFFSET: 0,
      ...(screen !== 'CvtLeadsListPage' && {
        MY_LEADS: 'ON',
        PARAM: [{ KEY: 'AGENT_CODE' }, { KEY: 'CURRENT_STAGE' }, { KEY: 'USER_ID' }],
        VALUE: [{ KEY: 'DL001' }, { KEY: stage }, { KEY: 'P1001' }],
      }),
    });

    await list.search(own.SITE_ID);
    await expect(list.rows).toHaveText([new RegExp(own.SITE_ID)]);

    if (queriesFrom) {
      await list.act(own.SITE_ID, 'Queries');
      await app.expectScreen('LeadQueriesPage');
      await expect(app.screen.getByRole('banner')).toContainText(own.SITE_ID);
      await expect(app.screen).toContainText('No Data Found.');
      await app.settle();
      // Only a list from which a query can be raised marks the thread as read.
      const raises = ['design', 'doapproval', 'hoTechCheck', 'orderlogging'].includes(queriesFrom);
      await expect.poll(() => backend.sent('UPDATE_QUERY_STATUS_COMMENT').length).toBe(Number(raises));
      await app.button('Back').click();
    }
    await list.open(own.SITE_ID);
    await app.expectScreen(opens);
  });
}

for (const [screen, heading, pages] of [
  ['SiteVisitListPage', false, true],
  ['DesignListPage', true, true],
  ['DispatchListPage', true, false],
] as const) {
  test(`${screen} without leads`, async ({ app, backend }) => {
    await app.signIn('DESIGNER');
    backend.answerNext('get_sitestatus', ok([], { TOTAL_LEAD_COUNT: 0 }));
    await app.open(screen);
    await expect(app.screen).toContainText('No Data Found');
    await expect(app.button('Site ID')).toBeVisible({ visible: heading });
    await expect(app.button('Page 1')).toBeVisible({ visible: pages });
  });
}

test("a row and its documents open with the lead's own dealer", async ({ app, backend, list }) => {
  const { SITE_ID } = backend.addLead({ CURRENT_STAGE: 'DESIGN', AGENT_CODE: 'DL002' });
  await app.signIn('ADMIN');
  await app.open('DesignListPage');

  await list.act(SITE_ID, 'View designs');
  await app.expectScreen('LeadDesignsPage');
  expect((await backend.lastSent('get_site')).body).toMatchObject({ SITE_ID, AGENT_CODE: 'DL002' });
  await app.settle();
  await app.button('Back').click();
  await list.open(SITE_ID);
  await app.expectScreen('DesignDetailPage');
  expect((await backend.lastSent('get_site')).body).toMatchObject({ SITE_ID, AGENT_CODE: 'DL002' });
});

test('store staff start on their list, and a row shows the designs', async ({ app, backend, list }) => {
  const { SITE_ID } = backend.addLead({ ZOREZ_UNIT_TYPE: '' });
  await app.signIn('ZOREZ_CVT');
  await expect(list.row(SITE_ID)).toBeVisible();
  await expect(app.button('Notifications')).toHaveCount(0);
  await list.open(SITE_ID);
  await app.expectScreen('LeadDesignsPage');
  await expect(app.screen.getByRole('banner')).toContainText(`${SITE_ID}N/A`);
});
