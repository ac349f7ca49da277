import type { Browser, BrowserContextOptions, CDPSession, Page } from '@playwright/test';
import { moveClock } from './clock.ts';

export type Platform = 'browser' | 'android' | 'ios';

interface TabOptions extends BrowserContextOptions {
  platform: Platform;
  animated: boolean;
}

interface Tab {
  page: Page;
  devTools: CDPSession;
  /** The options with which the tab was opened, as JSON. */
  options: string;
  /** Whether a test has changed something that would also affect later pages of the tab. */
  isSpoilt: boolean;
}

/** The names of calls that change something for all later pages of a tab, or that stop its clock. */
const LASTING = /^(add|emulate|expose|grant|install|newCDP|pauseAt|route|set)/;

// prettier-ignore
const EVENTS = [
  'console', 'dialog', 'domcontentloaded', 'download', 'filechooser', 'frameattached', 'framedetached',
  'framenavigated', 'load', 'pageerror', 'popup', 'request', 'requestfailed', 'requestfinished', 'response',
  'websocket', 'worker',
] as const;

/**
 * Makes the app take the page for a phone, if one is wanted. Unless `animated`, it also stops CSS animations,
 * such as the loader's, as drawing them takes time.
 */
function prepare({ platform, animated }: Pick<TabOptions, 'platform' | 'animated'>): void {
  if (platform !== 'browser')
    Object.assign(window, { CapacitorCustomPlatform: { name: platform, plugins: {} } });
  if (animated) return;
  const still = new CSSStyleSheet();
  still.replaceSync('*, ::before, ::after { animation: none !important }');
  document.adoptedStyleSheets.push(still);
}

/** Draws each change a tenth of a second late. So a test fails if it acts before something has been drawn. */
function drawLate(): void {
  const [later, inFrame] = [setTimeout.bind(window), requestAnimationFrame.bind(window)];
  const dropped = new Set<number>();
  let frames = 0;
  Object.assign(window, {
    setTimeout: (work: () => void, delay?: number, ...args: []) => later(work, delay || 100, ...args),
    requestAnimationFrame: (work: FrameRequestCallback) => {
      const id = ++frames;
      later(() => inFrame((time) => dropped.has(id) || work(time)), 100);
      return id;
    },
    cancelAnimationFrame: (id: number) => dropped.add(id),
  });
}

function watchLastingCalls(tab: Tab): void {
  const context = tab.page.context();
  for (const target of [tab.page, context, context.clock] as object[] as Record<string, unknown>[]) {
    for (const name of Object.getOwnPropertyNames(Object.getPrototypeOf(target))) {
      const call = target[name];
      if (!LASTING.test(name) || typeof call !== 'function') continue;
      target[name] = (...args: unknown[]): unknown => {
        tab.isSpoilt = true;
        return call.apply(target, args) as unknown;
      };
    }
  }
}

async function close({ page }: Tab): Promise<void> {
  // The page is closed before its context. Otherwise Playwright would take a picture of the page.
  await page.close();
  await page.context().close();
}

/**
 * The browser tabs of one worker's tests. Loading the app into a new tab takes longer than most tests, so the
 * next test gets the same tab. It keeps the app's files in its cache, but no storage, history or listeners. A
 * tab that a test has changed for good is closed.
 */
export class Tabs {
  private readonly browser: Browser;
  private free?: Tab;

  constructor(browser: Browser) {
    this.browser = browser;
  }

  async open(options: TabOptions): Promise<Tab> {
    const { free } = this;
    this.free = undefined;
    const wanted = JSON.stringify(options);
    if (free?.options === wanted) return free;
    if (free) await close(free);

    const { platform, animated, ...contextOptions } = options;
    const context = await this.browser.newContext(contextOptions);
    await context.addInitScript(moveClock, Number(process.env.CLOCK));
    await context.addInitScript(prepare, { platform, animated });
    if (process.env.LATE) await context.addInitScript(drawLate);
    const page = await context.newPage();
    const devTools = await context.newCDPSession(page);
    const tab = { page, devTools, options: wanted, isSpoilt: false };
    watchLastingCalls(tab);
    return tab;
  }

  /** Takes a tab back from its test, and deletes what the app at that address has stored. */
  async leave(tab: Tab, origin: string): Promise<void> {
    const { page, devTools } = tab;
    if (tab.isSpoilt || page.isClosed() || this.free) return close(tab);
    for (const other of page.context().pages()) if (other !== page) await other.close();
    for (const event of EVENTS) page.removeAllListeners(event);
    await page.evaluate(() => sessionStorage.clear()).catch(() => undefined);
    await page.goto('about:blank');
    await Promise.all([
      devTools.send('Storage.clearDataForOrigin', { origin, storageTypes: 'all' }),
      devTools.send('Page.resetNavigationHistory'),
      page.mouse.move(-1, -1),
    ]);
    this.free = tab;
  }
}
