// On a building site each reply takes a second and more. So what a person waits for is the number of round trips, one
// after the other, from the last tap of a step until it is told as done. `round-trips.ts` has the limits, and prints them.
import { setTimeout as pause } from 'node:timers/promises';
import { expect, inAdminBuild, test } from '../e2e/support/test.ts';
import { ADMIN_WORK_WRITES } from '../e2e/whole-app/admin-work-writes.ts';
import { ADMIN_WRITES } from '../e2e/whole-app/admin-writes.ts';
import { type WriteKind, WRITES } from '../e2e/whole-app/writes.ts';
import { MOST_NEEDLESS, type Step } from './round-trips.ts';

/** Milliseconds that every reply takes. What goes out before one has come belongs to the same trip. */
const LATENCY = 600;

/** Each operation that stores something has a row in these tables, its path perhaps after a method, or goes before one. */
const STORING = [WRITES, ADMIN_WRITES, ADMIN_WORK_WRITES]
  .flatMap((writes) => Object.values(writes).map(({ operation }) => operation))
  .concat('lock', 'ADD_CUSTOMER', 'POST files')
  .map((operation) => new RegExp(`^${operation.replace(/^(?![A-Z]+ )/, '[A-Z]+ ').replace(' ', ' .*/')}$`));

/** Its number goes into the comment that follows. After the last write, nobody should wait for one. */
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
        // The others close their form, or only their loader, and say no more.
        const isClosed = (await app.screen.getAttribute('data-screen')) !== form;
        return isClosed || (count(backend, lead) === 1 && !(await app.loader.isVisible()));
      };

      const sent: { trip: number; request: string }[] = [];
      let trips = 0;
      // Nobody awaits a push message, or the list of a choice.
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
