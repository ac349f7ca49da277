// On a building site, each reply takes a second or more. So these tests count the round trips, one after the
// other, from the last tap of a step until the app says that it is done. `round-trips.ts` has the limits, and
// prints the results.
import { setTimeout as pause } from 'node:timers/promises';
import { expect, inAdminBuild, test } from '../e2e/support/test.ts';
import { ADMIN_WORK_WRITES } from '../e2e/whole-app/admin-work-writes.ts';
import { ADMIN_WRITES } from '../e2e/whole-app/admin-writes.ts';
import { type WriteKind, WRITES } from '../e2e/whole-app/writes.ts';
import { MOST_NEEDLESS, type Step } from './round-trips.ts';

/** Milliseconds that every reply takes. Requests sent before the next reply belong to one trip. */
const LATENCY = 600;

/** The operations that store something: those in the tables of writes, and a few that precede them. */
const STORING = [WRITES, ADMIN_WRITES, ADMIN_WORK_WRITES]
  .flatMap((writes) => Object.values(writes).map(({ operation }) => operation))
  .concat('lock', 'ADD_CUSTOMER', 'POST files')
  .map((operation) => new RegExp(`^${operation.replace(/^(?![A-Z]+ )/, '[A-Z]+ ').replace(' ', ' .*/')}$`));

/**
 * The comment after a notification contains its number, so a step may wait for it. After the last write, no
 * step should wait for a notification.
 */
const NOTIFICATION = /createnotification$/i;

function follow(writes: Record<string, WriteKind>): void {
  for (const [name, { make, says, count }] of Object.entries(writes)) {
    test(name, async ({ app, backend }, { annotations }) => {
      const { page } = app;
      const { lead, tap } = await make(app, backend);
      await app.idle();
      const form = await app.screen.getAttribute('data-screen');
      const isTold = async () => {
        if (says) return !!(await page.locator('body').textContent())?.replace(/\s+/g, ' ').match(says);
        // Steps without such a text only close their form, or only their loader.
        const isClosed = (await app.screen.getAttribute('data-screen')) !== form;
        return isClosed || (count(backend, lead) === 1 && !(await app.loader.isVisible()));
      };

      const sent: { trip: number; request: string }[] = [];
      let trips = 0;
      // Push messages and the lists of choices don't count, since no step waits for them.
      await page.route(/\/api\/(?!.*(push|zivav_dropdown))/, async (route) => {
        const trip = trips + 1;
        sent.push({
          trip,
          request: `${route.request().method()} ${new URL(route.request().url()).pathname}`,
        });
        await pause(LATENCY);
        trips = Math.max(trips, trip);
        await route.continue();
      });
      const taken = tap();
      await expect.poll(isTold, { timeout: 60_000, intervals: [20] }).toBe(true);
      const awaited = sent.filter(({ trip }) => trip <= trips);
      const writing = awaited.filter(({ request }) => STORING.some((operation) => operation.test(request)));
      const last = Math.max(...writing.map(({ trip }) => trip));
      writing.push(...awaited.filter(({ trip, request }) => trip < last && NOTIFICATION.test(request)));
      const needed = 1 + new Set(writing.map(({ trip }) => trip)).size;
      const requests = awaited.map(({ trip, request }) => `${trip} ${request}`).join(', ');
      const step: Step = { trips, needless: Math.max(0, trips - needed), requests };
      annotations.push({ type: 'trips', description: JSON.stringify(step) });
      await taken;
      await page.unrouteAll({ behavior: 'ignoreErrors' });
      expect(step.needless, requests).toBeLessThanOrEqual(MOST_NEEDLESS);
    });
  }
}

test.describe('field app', () => follow(WRITES));
test.describe('administrator build', () => {
  inAdminBuild();
  follow({ ...ADMIN_WRITES, ...ADMIN_WORK_WRITES });
});
