import { expect, type Locator, type Page, type Request } from '@playwright/test';
import type { LeadInfo } from '../../src/services/records/leads/lead.ts';
import type { Backend } from './backend.ts';

type StoredValues = Partial<Record<'DESIGNATION' | 'USERID' | 'DEALER_CODE' | 'DEALER_DATA', string>>;

/** The app in the hands of a user. */
export class App {
  readonly page: Page;
  private readonly backend: Backend;
  private readonly animated: boolean;
  private readonly underWay = new Set<Request>();

  constructor(page: Page, backend: Backend, animated = false) {
    this.page = page;
    this.backend = backend;
    this.animated = animated;
    page.on('request', (request) => request.resourceType() !== 'eventsource' && this.underWay.add(request));
    page.on('requestfinished', (request) => this.underWay.delete(request));
    page.on('requestfailed', (request) => this.underWay.delete(request));
  }

  /** The screen on top. The screens below it are still in the page, so look for elements inside this one. */
  get screen(): Locator {
    return this.page.locator('[data-screen]:not(.ion-page-hidden, .ion-page-invisible)').last();
  }

  /** The topmost dialog, modal or popover. */
  get overlay(): Locator {
    return this.page.locator(':is(ion-modal, ion-popover):not(.overlay-hidden)').last();
  }

  get dialog(): Locator {
    return this.page.locator('app-dialog').last();
  }

  get toasts(): Locator {
    return this.page.getByRole('status', { name: 'Messages' });
  }

  get loader(): Locator {
    return this.page.locator('app-feedback-outlet').getByRole('progressbar');
  }

  get menu(): Locator {
    return this.page.locator('ion-menu');
  }

  async start(hash = ''): Promise<void> {
    await this.page.goto(`${this.backend.url}/?ionic:animated=${this.animated}${hash}`);
  }

  async submitLogin(userId: string, password: string): Promise<void> {
    await this.field('User ID').fill(userId);
    await this.field('Password').fill(password);
    await this.button('Login').click();
  }

  /** Starts the app and signs in as the first user of a designation. */
  async signIn(designation = 'DESIGNER'): Promise<void> {
    const { USERNAME, password } = this.backend.user(designation);
    await this.start();
    await this.submitLogin(USERNAME, password);
    await expect(this.screen).not.toHaveAttribute('data-screen', 'LoginPage');
    await this.settle();
  }

  /** Signs in to the administrator build, as P1010 unless another designation's user is named. */
  async signInAsAdmin(stored?: StoredValues, user = 'ADMIN'): Promise<void> {
    await this.signIn(user);
    await this.idle();
    if (stored) await this.store(stored);
  }

  /** Replaces stored values of the administrator's sign-in, for steps of a designer or a supervisor. */
  async store(values: StoredValues): Promise<void> {
    await this.page.evaluate(async (stored) => {
      for (const [key, value] of Object.entries(stored))
        localStorage.setItem(`CapacitorStorage.${key}`, value);
      await (window as unknown as { zivavAdminUser: { read(): Promise<void> } }).zivavAdminUser.read();
    }, values);
  }

  /** Moves the clock on by a day while all screens stay open, as if the device had been left overnight. */
  async leaveOvernight(): Promise<void> {
    await this.page.clock.install();
    await this.page.clock.fastForward('24:00:00');
    await this.page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')));
  }

  /** Opens any screen by its name in the table of screens. */
  async open(name: string, params: object = {}): Promise<void> {
    interface Automation {
      zivavNavigation: { push(name: string, params: object): Promise<void> };
    }
    await this.page.evaluate(
      (to) => (window as unknown as Automation).zivavNavigation.push(to.name, to.params),
      {
        name,
        params,
      },
    );
    await this.expectScreen(name);
    await this.settle();
  }

  /** Opens any popover through its opener in `PopoverService`. */
  async openPopover(opener: string, ...args: unknown[]): Promise<void> {
    interface Automation {
      zivavPopovers(): Promise<Record<string, (...args: unknown[]) => unknown>>;
    }
    await this.page.evaluate(
      async (call) =>
        void (await (window as unknown as Automation).zivavPopovers())[call.opener]?.(...call.args),
      { opener, args },
    );
  }

  openLead(screen: string, lead: LeadInfo, more: object = {}): Promise<void> {
    return this.open(screen, { leadId: lead.SITE_ID, dealerCode: lead.AGENT_CODE, ...more });
  }

  async openFromMenu(title: string): Promise<void> {
    await this.button('Menu').click();
    await this.menu.getByText(title, { exact: true }).click();
    await expect(this.menu).not.toHaveClass(/show-menu/);
  }

  async expectScreen(name: string, params?: object): Promise<void> {
    await expect(this.screen).toHaveAttribute('data-screen', name);
    if (params) {
      expect(JSON.parse((await this.screen.getAttribute('data-params')) ?? 'null')).toEqual(params);
    }
  }

  /** Waits until the loader has gone. Before that, it waits until the loader of a tap can have been drawn. */
  async settle(): Promise<void> {
    await this.drawn();
    await expect(this.loader).toHaveCount(0);
  }

  /** Waits until no request is under way, not even one that shows no loader. */
  async idle(): Promise<void> {
    for (let quiet = 0; quiet < 3; quiet = this.underWay.size ? 0 : quiet + 1) await this.drawn();
    await this.settle();
  }

  private drawn(): Promise<unknown> {
    return this.page.evaluate(
      () => new Promise((resolve) => requestAnimationFrame(() => setTimeout(resolve, 30))),
    );
  }

  button(name: string, within = this.screen): Locator {
    return within.getByRole('button', { name, exact: true });
  }

  field(label: string, within = this.screen): Locator {
    return within.getByLabel(label, { exact: true });
  }

  /** Types each text into the field with that label. */
  async fill(texts: Record<string, string>): Promise<void> {
    for (const [label, text] of Object.entries(texts)) await this.field(label).fill(text);
  }

  /** The row that opens a step's own screen, once the row shows whether the step is done. */
  step(name: string): Locator {
    return this.screen.locator('button.card:not([aria-disabled])', {
      has: this.page.getByText(name, { exact: true }),
    });
  }

  tab(name: string): Locator {
    return this.screen.getByRole('tab', { name, exact: true });
  }

  /** Reads the dialog, presses one of its buttons, and waits until it has gone. */
  async answer(text: string | RegExp, button: string): Promise<void> {
    const dialog = this.page.locator('app-dialog', { hasText: text });
    await this.button(button, dialog).click();
    await expect(dialog).toHaveCount(0);
  }

  /** Leaves the topmost overlay by a tap beside it. */
  async tapOutside(): Promise<void> {
    await this.overlay.locator('ion-backdrop').click({ position: { x: 5, y: 5 } });
  }

  async expectToast(text: string): Promise<void> {
    await expect(this.toasts).toContainText(text);
  }

  /** Picks a day, "YYYY-MM-DD", in a date field's calendar. */
  async pickDate(label: string, day: string, within = this.screen): Promise<void> {
    await this.button('Open calendar', this.field(label, within).locator('..')).click();
    const calendar = this.page.locator('app-calendar');
    const date = new Date(`${day}T12:00`);
    const wanted = this.button(date.toLocaleDateString('en-US', { dateStyle: 'long' }), calendar);
    const heading = calendar.getByRole('heading');
    for (let shown = await heading.innerText(); !(await wanted.count()); shown = await heading.innerText()) {
      await this.button(date > new Date(`1 ${shown}`) ? 'Next month' : 'Previous month', calendar).click();
      await expect(heading).not.toHaveText(shown);
    }
    await wanted.click();
    await expect(calendar).toHaveCount(0);
  }

  /** Presses the device's back button. */
  async pressBack(): Promise<void> {
    await this.page.evaluate(() => document.dispatchEvent(new Event('backbutton')));
  }

  /** Presses OK whenever a dialog with this text appears, which can be at any time and over any screen. */
  async acceptWhenever(text: string | RegExp): Promise<void> {
    const dialog = this.dialog.filter({ hasText: text });
    const ok = dialog.getByRole('button', { name: /^ok$/i });
    // The click may fail, since this dialog may just be closing, and another one can lie beneath it.
    const accept = () => ok.click({ timeout: 1000 }).catch(() => undefined);
    await this.page.addLocatorHandler(dialog, accept, { noWaitAfter: true });
  }

  /** Leaves a form although what was typed there is still being sent. */
  async leaveUnsent(back: () => Promise<void> = () => this.button('Back').click()): Promise<void> {
    await back();
    await this.answer('A step is still on its way', 'YES');
  }

  async swipe(direction: 'left' | 'right', from = 200): Promise<void> {
    const area = this.screen.locator('[swipeSegment]').last();
    const touch = (clientX: number) => [{ identifier: 1, clientX, clientY: 400 }];
    await area.dispatchEvent('touchstart', { touches: touch(from) });
    await area.dispatchEvent('touchend', {
      changedTouches: touch(from + (direction === 'left' ? -150 : 150)),
    });
  }
}
