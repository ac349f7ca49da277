import { AxeBuilder } from '@axe-core/playwright';
import type { Locator } from '@playwright/test';
import type { App } from '../support/app.ts';
import type { Backend } from '../support/backend.ts';
import { expect, inAdminBuild, inBothForms, test } from '../support/test.ts';
import { ADMIN_VIEWS } from './admin-views.ts';
import { type View, VIEWS } from './views.ts';

const WCAG_22_AA = ['wcag2a', 'wcag2aa', 'wcag21a', 'wcag21aa', 'wcag22aa'];
const NARROW_PHONE = { width: 360, height: 780 };

async function open(
  app: App,
  { store }: Backend,
  name: string,
  { params, from, opener }: View,
): Promise<Locator> {
  if (opener) await app.openPopover(opener[0], ...opener[1](store));
  else await app.open(from?.list ?? name, params?.(store));
  if (from?.taps) {
    for (const tap of from.taps) {
      await app.idle();
      await app.screen
        .getByRole('button', { name: new RegExp(`\\b${tap}\\b(?! more)`) })
        .first()
        .click();
    }
  } else if (from) {
    const buttons = app.screen
      .locator('tbody tr, article, [role=listitem]')
      .getByRole('button', { name: from.button });
    await buttons.first().click();
  }
  if (opener || name.endsWith('ModalPage') || name === 'ShareCarpenterPage')
    return app.overlay.locator('.ion-page');
  await app.expectScreen(name);
  return app.screen;
}

/** The elements that reach beyond the window, except for those in a part that scrolls sideways on purpose. */
function tooWide(view: Element): string[] {
  const scrolls = (element: Element | null): boolean =>
    !!element &&
    element !== view &&
    (getComputedStyle(element).overflowX !== 'visible' || scrolls(element.parentElement));
  return [...view.querySelectorAll('*')]
    .filter(
      (element) => element.getBoundingClientRect().right > innerWidth + 1 && !scrolls(element.parentElement),
    )
    .map((element) => element.outerHTML.slice(0, 120));
}

/**
 * The fields that a phone's keyboard would correct. It would change names, places and numbers into words that
 * it knows, and an iPhone would also change straight apostrophes.
 */
function corrected(view: Element): string[] {
  const lines = view.querySelectorAll(
    'input:is([type=text], :not([type])):not([inputmode], [autocorrect=off][spellcheck=false], [enterkeyhint=send])',
  );
  return [...lines].map((line) => line.outerHTML.slice(0, 200));
}

function examine(views: Record<string, View>, isPhone: boolean): void {
  if (isPhone) test.use({ viewport: NARROW_PHONE });

  for (const [name, view] of Object.entries(views)) {
    test(`${name} opens, fits, and can be used by everybody`, async ({ app, backend }) => {
      await app.signIn(view.who);
      if (view.designation) await app.store({ DESIGNATION: view.designation });
      const shown = await open(app, backend, name, view);
      await expect(shown).toBeVisible();
      await app.idle();
      await expect(shown.locator('app-load-failed:not(:empty)')).toHaveCount(0);
      await expect(app.dialog).toHaveCount(0);
      // Takes a picture of each view: `SCREENSHOTS=/some/folder npm run e2e -- every-view`.
      if (process.env.SCREENSHOTS)
        await app.page.screenshot({
          path: `${process.env.SCREENSHOTS}/${isPhone ? 'phone' : 'browser'}/${name}.png`,
        });

      expect.soft(await shown.evaluate(tooWide)).toEqual([]);
      if (isPhone) expect.soft(await shown.evaluate(corrected)).toEqual([]);
      await shown.evaluate((element) => element.setAttribute('data-examined', ''));
      const { violations } = await new AxeBuilder({ page: app.page })
        .setLegacyMode()
        .include('[data-examined]')
        .options({
          runOnly: WCAG_22_AA,
          iframes: false,
          rules: { 'label-content-name-mismatch': { enabled: true } },
        })
        .analyze();
      expect(
        violations.flatMap(({ id, nodes }) => nodes.slice(0, 2).map(({ html }) => `${id}: ${html}`)),
      ).toEqual([]);
    });
  }
}

inBothForms((isPhone) => examine(VIEWS, isPhone));

test.describe('administrator build', () => {
  inAdminBuild();
  inBothForms((isPhone) => examine(ADMIN_VIEWS, isPhone));
});
