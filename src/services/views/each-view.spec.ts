import { globSync, readFileSync } from 'node:fs';
import { expect, it } from 'vitest';

/**
 * These services speak for the whole app, or for a site that they name: `toasts.of(siteId)`. So the app needs
 * only one of each.
 */
const OF_THE_APP = [
  'BackButton',
  'BackRules',
  'Doubts',
  'Navigation',
  'NewVersion',
  'PlatformTokens',
  'WaitingMessage',
  'Writes',
  'NotificationSender',
  'SiteSms',
  // These hand on the questions of other services, or keep something between two screens.
  'DesignProjects',
  'Dispatches',
  'ErpOrders',
  'Planner',
  'QuotationSettings',
];

/** The services, with what each injects. */
const services = globSync('src/services/**/*.ts').flatMap((file) =>
  [...readFileSync(file, 'utf8').matchAll(/@Injectable\(.*?\nexport class (\w+)(.*?)\n}\n/gs)].map(
    ([, name = '', body = '']) => ({
      name,
      isOfEachView: body.includes('static readonly isOfEachView = true'),
      injects: [...body.matchAll(/ = inject\((\w+)/g)].map(([, injected]) => injected),
    }),
  ),
);

it('a service that asks or tells something on behalf of a screen is one of that screen', () => {
  const marked = services.filter(({ isOfEachView }) => isOfEachView).map(({ name }) => name);
  expect(marked).toContain('Dialogs');
  const forgotten = services
    .filter(({ isOfEachView, injects }) => !isOfEachView && injects.some((name) => marked.includes(name!)))
    .map(({ name }) => name);
  expect(
    forgotten.filter((name) => !OF_THE_APP.includes(name)),
    'Mark these services with `static readonly isOfEachView = true`, or add them to OF_THE_APP',
  ).toEqual([]);
});
