import { seedUsers } from '../../backend/seed/users.ts';
import type { App } from '../support/app.ts';
import { expect, test } from '../support/test.ts';

async function expectSomething(app: App, where: string): Promise<void> {
  await app.idle();
  expect.soft(await app.screen.locator('app-empty-state').count(), `${where} is empty`).toBe(0);
}

for (const designation of new Set(seedUsers().map((user) => user.DESIGNATION))) {
  test(`a ${designation} who is new to the app finds something everywhere`, async ({ app }) => {
    test.slow();
    await app.signIn(designation);
    await expectSomething(app, 'The first screen');

    // These stay empty: an administrator's dashboard is a search, and an RM user has no reports.
    const alwaysEmpty = { ADMIN: 'Dashboard', RM: 'Reports' }[designation];
    for (const entry of await app.menu.locator('.entries .title').allTextContents()) {
      if (entry === alwaysEmpty) continue;
      const below = await app.screen.elementHandle();
      await app.openFromMenu(entry);
      await below?.waitForElementState('hidden');
      await expectSomething(app, entry);
      if (!(await app.button('Menu').count())) await app.button('Back').click();
    }
  });
}
