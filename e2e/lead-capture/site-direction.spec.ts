import type { App } from '../support/app.ts';
import { linkOpenedBy } from '../support/files.ts';
import { expect, inBothForms, test } from '../support/test.ts';

const BANER = { lat: '18.5590', lng: '73.7868' };

/** Presses the button, and gives the trip that would have gone to the navigation app. */
async function startNavigation(app: App) {
  const { searchParams } = new URL(await linkOpenedBy(app.button('Start Navigation')));
  return { from: searchParams.get('origin'), to: searchParams.get('destination') };
}

test.describe('with a position', () => {
  test.use({ permissions: ['geolocation'], geolocation: { latitude: 18.5089, longitude: 73.926 } });

  inBothForms(() => {
    test('the route is drawn, listed and handed on', async ({ app, backend, page }) => {
      const origins = new Set<string>();
      page.on('request', (request) => origins.add(new URL(request.url()).origin));
      await app.signIn('SUPERVISOR');
      await app.open('SiteDirectionPage', BANER);

      await expect(app.screen.getByRole('listitem')).toHaveText([
        /Head west/,
        /onto Shivajinagar Road/,
        /onto Aundh Road/,
        /Arrive at the site/,
      ]);
      await expect(app.screen.getByRole('region', { name: 'Map' }).locator('.map-route')).toBeVisible();
      expect(await startNavigation(app)).toEqual({ from: '18.5089,73.926', to: '18.5590,73.7868' });
      expect([...origins]).toEqual([backend.url]);
    });
  });

  test('a site that no road leads to', async ({ app }) => {
    await app.signIn('SUPERVISOR');
    await app.open('SiteDirectionPage', { lat: '-33.86', lng: '151.2' });

    await app.answer('Directions request failed due to NoRoute', 'OK');
    await expect(app.screen.getByRole('listitem')).toHaveCount(0);
  });

  test('a route that did not come can be asked for again', async ({ app, backend }) => {
    await app.signIn('SUPERVISOR');
    backend.answerNext('driving/73.926,18.5089;73.7868,18.5590', 'Bad gateway', 502);
    await app.open('SiteDirectionPage', BANER);

    await app.answer('Directions request failed due to InvalidReply', 'OK');
    await app.button('Try again').click();
    await expect(app.screen.getByRole('listitem')).toHaveCount(4);
  });

  test.describe('and a map provider', () => {
    test.use({ settings: { mapTileURL: '/tiles/{z}/{x}/{y}.png?key={key}', mapKey: 'a&b' } });

    test('tiles are asked for with the key', async ({ app, page }) => {
      await page.route('**/tiles/**', (route) => route.abort());
      await app.signIn('SUPERVISOR');
      const tile = page.waitForRequest('**/tiles/**');
      await app.open('SiteDirectionPage', BANER);

      expect((await tile).url()).toMatch(/\/tiles\/\d+\/\d+\/\d+\.png\?key=a%26b$/);
    });
  });
});

test('without a position there is no map, and the navigation app finds its own start', async ({ app }) => {
  await app.signIn('SUPERVISOR');
  await app.open('SiteDirectionPage', BANER);

  await expect(app.screen).toContainText('Your position is not available');
  await expect(app.screen.getByRole('region', { name: 'Map' })).toHaveCount(0);
  expect(await startNavigation(app)).toEqual({ from: null, to: '18.5590,73.7868' });
});
