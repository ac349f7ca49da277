import { siteRow } from '../../backend/areas/admin/sites/rows.ts';
import { day } from '../../backend/dates.ts';
import { changeLead } from '../../backend/store/leads.ts';
import type { LeadInfo } from '../../src/services/records/leads/lead.ts';
import { submitDate } from '../admin/lead-capture/steps.ts';
import type { App } from '../support/app.ts';
import type { Backend } from '../support/backend.ts';
import { withoutReply } from '../support/lost-reply.ts';
import { expect, inAdminBuild, test } from '../support/test.ts';
import { ADMIN_WORK_WRITES } from './admin-work-writes.ts';
import { ADMIN_WRITES } from './admin-writes.ts';
import { MOVED_ON, type WriteKind, WRITES } from './writes.ts';

/** How the two builds differ: in how they tell a failure, and in a step that can be taken on any lead. */
interface Build {
  tells: (app: App, text: string) => Promise<void>;
  otherStep: { take: (app: App, lead: LeadInfo) => Promise<void>; isStored: (lead: LeadInfo) => boolean };
  /** The screen that a user opens after losing patience with a form. */
  home?: string;
}

const FIELD_APP: Build = {
  tells: (app, text) => expect(app.page.locator('body')).toContainText(text),
  otherStep: {
    take: async (app, lead) => {
      await app.openPopover('openTargetPopover', undefined, {
        lead: { ...lead, TARGET_SLA_DATE: day(-1), SLA_OVERDUE: 'YES' },
      });
      const popover = app.page.locator('app-target-sla-popover');
      await app.pickDate('Target SLA', day(2), popover);
      await app.field('Enter Reason', popover).fill('Late');
      await app.button('Done', popover).click();
    },
    isStored: (lead) => lead.TARGET_SLA_DATE === day(2),
  },
};

const ADMIN_BUILD: Build = {
  tells: (app, text) => app.answer(text, 'OK'),
  otherStep: {
    take: async (app, lead) => {
      await app.open('FollowUpDatePage', { param1: siteRow(lead) });
      await submitDate(app, day(2));
    },
    isStored: (lead) => lead.FOLLOWUP_DATE === day(2),
  },
  home: 'LeadcapturePage',
};

/** Lets a form be filled in twice. The second time, the user stays signed in, and opens the same site. */
function twice(app: App, backend: Backend): [App, Backend] {
  const opened = new Map<string, object>();
  let signIn: Promise<void> | undefined;
  let site: ReturnType<Backend['addSite']> | undefined;
  const person: Partial<App> = {
    signInAsAdmin: (...as) => (signIn ??= app.signInAsAdmin(...as)),
    open: (name, params = {}) => {
      opened.set(name, opened.get(name) ?? params);
      return app.open(name, opened.get(name));
    },
    // While a request hangs, the app is never idle, so this waits only for the loader.
    idle: () => app.settle(),
  };
  const addSite: Backend['addSite'] = (...fields) => (site ??= backend.addSite(...fields));
  return [
    Object.assign(Object.create(app) as App, person),
    Object.assign(Object.create(backend) as Backend, { addSite }),
  ];
}

const MOVED = {
  CURRENT_STAGE: 'ORDER_LOG',
  OWNER: 'D&O',
  OWNER_GROUP: 'D&O',
  LAST_UPDATE_ACTIVITY: 'INITIATE_ORDER',
} as const;
const LOST = { STATUS: 'LOST', LAST_UPDATE_ACTIVITY: 'LOST_STATUS_UPDATE' };

function testWrites(writes: Record<string, WriteKind>, { tells, otherStep, home }: Build): void {
  for (const [name, { make, operation, count, says = '', ...kind }] of Object.entries(writes)) {
    test.describe(name, () => {
      test('is stored once, though its reply is lost and the user taps again', async ({ app, backend }) => {
        const { lead, tap } = await make(app, backend);
        await withoutReply(app, backend, operation, async () => {
          await tap();
          if (kind.alerts) await app.answer('It may have been saved', 'OK');
          else await tells(app, 'It may have been saved');
        });
        expect(count(backend, lead)).toBe(1);
        kind.addTheirs?.(backend, lead);
        const stored = count(backend, lead);

        await tap();
        if (kind.asks) await app.answer('Do you want to send it again?', 'NO');
        else await expect(app.page.locator('body')).toContainText(says);
        await app.idle();
        expect(count(backend, lead)).toBe(stored);
        expect(backend.sent(operation)).toHaveLength(1);
      });

      if (home && !kind.mayRepeat)
        test('is stored once, though somebody leaves its form on the way and fills it in again', async ({
          app,
          backend,
        }) => {
          const [person, work] = twice(app, backend);
          const first = await make(person, work);
          const release = backend.holdNext(operation);
          await first.tap();
          await backend.lastSent(operation);
          await app.pressBack();
          await app.open(home);

          const second = await make(person, work);
          await app.acceptWhenever(/Successfully/i);
          setTimeout(release, 500);
          await second.tap();
          await app.idle();
          expect(count(backend, first.lead)).toBe(1);
          expect(backend.sent(operation)).toHaveLength(1);
        });

      if (kind.hasNoLead) return;
      test('outlasts a quicker step on the same lead', async ({ app, backend }) => {
        const { lead, tap } = await make(app, backend);
        const release = backend.holdNext(operation);
        await tap();
        await backend.lastSent(operation);
        await app.pressBack();
        await app.settle();

        await otherStep.take(app, backend.lead(lead.SITE_ID)!);
        if (!kind.isApart) await expect(app.loader).toBeVisible();
        release();
        if (kind.moves) {
          await tells(app, kind.moves);
          await app.idle();
        }
        await expect.poll(() => otherStep.isStored(backend.lead(lead.SITE_ID)!)).toBe(!kind.moves);
        expect(count(backend, lead)).toBe(1);
      });

      if (kind.restsOnNothing) return;
      test('is not stored once a colleague has moved the lead, or lost it', async ({ app, backend }) => {
        const { lead, tap } = await make(app, backend);
        changeLead(backend.store, backend.user('ADMIN'), lead.SITE_ID, kind.isBeside ? LOST : MOVED);
        await tap();
        const reason = kind.isBeside ? 'This lead has been lost' : MOVED_ON;
        await expect(app.page.locator('body')).toContainText(reason);
        expect(backend.sent(operation)).toEqual([]);
      });
    });
  }
}

test.describe('In the field app,', () => testWrites(WRITES, FIELD_APP));
test.describe('In the administrator build,', () => {
  inAdminBuild();
  testWrites({ ...ADMIN_WRITES, ...ADMIN_WORK_WRITES }, ADMIN_BUILD);
});
