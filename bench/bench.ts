// Prints how fast the app stays over a working day. The times depend on the machine and its load, so only the
// round trips have limits.
import type { Locator, Page } from '@playwright/test';
import { ok } from '../backend/area.ts';
import { LeadList } from '../e2e/support/lead-list.ts';
import { SiteList } from '../e2e/support/site-list.ts';
import { run } from '../scripts/run.ts';
import { measure, type NETWORKS, type Rig } from './rig.ts';

const AREAS = [
  'Lead Capture',
  'Site Visit',
  'Design',
  'Book Kitchen',
  'Dispatch',
  'Dashboard',
  'Manufacturing',
  'Service',
];
const CARDS = 2000;

type Times = Record<'dashboard' | 'entry' | 'first' | 'later', number[]>;
type Scrolling = HTMLElement & { getScrollElement(): Promise<HTMLElement> };

const ms = (time: number) => `${Math.round(time)} ms`;
const median = (times: number[]) => percentile(times, 0.5);
const percentile = (times: number[], share: number) =>
  times.toSorted((a, b) => a - b)[Math.floor((times.length - 1) * share)] ?? NaN;
const print = (what: string, figures: string) => console.log(`${what.padEnd(70)}${figures}`);

/** How long each frame took while something was done, and for a second after it. */
async function framesDuring(page: Page, action: () => Promise<unknown>): Promise<number[]> {
  const times = await page.evaluateHandle(() => {
    const stamps: number[] = [];
    const note = () =>
      stamps.push(performance.now()) && !Object.isFrozen(stamps) && requestAnimationFrame(note);
    requestAnimationFrame(note);
    return stamps;
  });
  await action();
  await page.waitForTimeout(1000);
  return times.evaluate((stamps) => stamps.slice(1).map((stamp, index) => stamp - stamps[index]!));
}

/** Milliseconds from the end of a tap until the next screen shows the element that `selector` names. */
async function tapUntil({ page }: Rig, target: Locator, screen: string, selector: string): Promise<number> {
  await page.waitForTimeout(1500);
  const watch = await page.evaluateHandle((wanted) => {
    const took = new Promise<number>((resolve) => {
      const look = (start: number) =>
        document.querySelector(wanted)?.checkVisibility({ opacityProperty: true })
          ? resolve(performance.now() - start)
          : requestAnimationFrame(() => look(start));
      addEventListener('pointerup', ({ timeStamp }) => look(timeStamp), { once: true, capture: true });
    });
    return { took };
  }, `[data-screen=${screen}]:last-of-type ${selector}`);
  await target.tap();
  return watch.evaluate(({ took }) => took);
}

async function workingDay(rig: Rig): Promise<void> {
  const { app, page } = rig;
  await app.signIn('DESIGNER');
  await page.waitForTimeout(5000);
  for (let taps = 1; taps <= 120; taps++) {
    await app.openFromMenu(AREAS[taps % AREAS.length]!);
    await page.waitForTimeout(150);
    await app.settle();
    if (![8, 40, 120].includes(taps)) continue;
    const { nodes, megabytes } = await rig.memory();
    print(`After ${taps} taps in the side menu`, `${nodes} nodes, ${megabytes.toFixed(1)} MB`);
  }
}

async function longList(rig: Rig): Promise<void> {
  const { app, backend, page } = rig;
  const list = new LeadList(app);
  const leads = Array.from({ length: CARDS }, () => backend.addLead());
  await app.signIn('DESIGNER');
  await page.waitForTimeout(5000);
  // The list behind a dashboard counter searches while the user types. All rows come as its first page.
  backend.traffic.interceptNext('ongoing_siteslist', () =>
    Response.json(ok(leads, { TOTAL_LEAD_COUNT: CARDS })),
  );
  await app.open('DashboardLeadListPage', { param: 'hot' });
  await list.rows.first().waitFor();
  await timeList(rig, 'cards', list);
}

async function longAdminList(rig: Rig): Promise<void> {
  const { app, backend, page } = rig;
  const list = new SiteList(app);
  for (let sites = 0; sites < CARDS; sites++) backend.addSite({ CURRENT_STAGE: 'LEAD_CREATION' });
  await app.signInAsAdmin();
  await page.waitForTimeout(5000);
  await app.open('AllLeadsPage');
  await list.cards.first().waitFor();
  await list.search('');
  await timeList(rig, 'admin sites', list);
}

async function timeList(rig: Rig, rows: string, list: LeadList | SiteList): Promise<void> {
  const { app, page } = rig;
  await rig.slowProcessor();

  const scrolling = await framesDuring(page, () =>
    app.screen.locator('ion-content').evaluate(async (content: Scrolling) => {
      const scroller = await content.getScrollElement();
      for (let frame = 0; frame < 600; frame++) {
        scroller.scrollTop += 50;
        await new Promise(requestAnimationFrame);
      }
    }),
  );
  const { nodes } = await rig.memory();
  const sorting = await framesDuring(page, () => list.sortBy('Name'));
  const searching = await framesDuring(page, () => list.searchBox.pressSequentially('sha', { delay: 300 }));
  print(
    `${CARDS} ${rows}: longest frame after a sort; after a search`,
    `${ms(Math.max(...sorting))}; ${ms(Math.max(...searching))}`,
  );
  print(
    `${CARDS} ${rows}: 95th percentile of frames while scrolling; nodes`,
    `${ms(percentile(scrolling.slice(0, 600), 0.95))}; ${nodes}`,
  );
}

/** Measures the first taps after a sign-in and a `rest`: the user opens a list, and five of its rows. */
const firstTaps =
  (network: keyof typeof NETWORKS, rest: number, taps: Times) =>
  async (rig: Rig): Promise<void> => {
    const { app, page } = rig;
    await app.start();
    await app.field('User ID').waitFor();
    await Promise.all([rig.slowNetwork(network), rig.slowProcessor()]);
    const { USERNAME, password } = rig.backend.user('DESIGNER');
    await app.field('User ID').fill(USERNAME);
    await app.field('Password').fill(password);
    taps.dashboard.push(await tapUntil(rig, app.button('Login'), 'DashboardPage', 'app-card-set'));
    await page.waitForTimeout(rest);

    await app.button('Menu').tap();
    const entry = app.menu.getByText('Site Visit', { exact: true });
    taps.entry.push(await tapUntil(rig, entry, 'SiteVisitListPage', 'app-lead-cards article'));
    for (let row = 0; row < 5; row++) {
      const card = app.screen.locator('app-lead-cards .open').nth(row);
      const time = await tapUntil(rig, card, 'SiteVisitDetailPage', 'app-field');
      (row ? taps.later : taps.first).push(time);
      await app.settle();
      await app.button('Back').tap();
      await app.expectScreen('SiteVisitListPage');
    }
  };

async function firstAndLaterTaps(network: keyof typeof NETWORKS, rest: number): Promise<void> {
  const taps: Times = { dashboard: [], entry: [], first: [], later: [] };
  for (let time = 0; time < 5; time++) await measure(firstTaps(network, rest, taps));
  const [first, later] = [median(taps.first), median(taps.later)];
  const when = `${network}, ${rest ? 'after a quiet moment' : 'straight after the sign-in'}`;
  print(`${when}: dashboard; list`, `${ms(median(taps.dashboard))}; ${ms(median(taps.entry))}`);
  print(
    `${when}: first tap on a row; later taps`,
    `${ms(first)}; ${ms(later)} (${(first / later).toFixed(2)} times)`,
  );
}

async function taps(): Promise<void> {
  for (const network of ['Slow 4G', 'Fast 4G'] as const)
    for (const rest of [0, 15_000]) await firstAndLaterTaps(network, rest);
}

const [wanted, step = ''] = process.argv.slice(2);

/** `npm run bench -- taps` measures only that part, and `-- trips delivery` only the steps with that word. */
const PARTS = {
  day: () => measure(workingDay, { animated: false }),
  list: () => measure(longList),
  adminList: () => measure(longAdminList, { settings: { isAdminApp: 1 } }),
  taps,
  trips: () => run(`playwright test --config bench --grep "${step}"`),
};
for (const [name, part] of Object.entries(PARTS)) if (!wanted || wanted === name) await part();
