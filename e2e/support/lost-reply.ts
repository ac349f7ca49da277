import type { App } from './app.ts';
import type { Backend } from './backend.ts';

/**
 * Takes a step whose writes are stored while their replies are lost. The app can't look either whether they
 * are stored, since the network is off.
 */
export async function withoutReply(
  app: App,
  backend: Backend,
  operations: string | string[],
  step: () => Promise<void>,
): Promise<void> {
  const network = app.page.context();
  const { promise: isLost, resolve: lose } = Promise.withResolvers<void>();
  const awaited = [operations].flat();
  let left = awaited.length;
  for (const operation of awaited)
    backend.traffic.interceptNext(operation, async (proceed) => {
      await proceed();
      if (!--left) await network.setOffline(true).then(lose);
      await isLost;
      return new Response('<h1>Bad Gateway</h1>', { status: 502 });
    });
  await step();
  await isLost;
  await app.settle();
  await network.setOffline(false);
}
