import type { App } from './app.ts';
import type { Backend } from './backend.ts';

/** Takes a step whose write is stored, while neither its reply arrives nor any look whether it is. */
export async function withoutReply(
  app: App,
  backend: Backend,
  operation: string,
  step: () => Promise<void>,
): Promise<void> {
  const network = app.page.context();
  const { promise: isLost, resolve: lose } = Promise.withResolvers<void>();
  backend.traffic.interceptNext(operation, async (proceed) => {
    await proceed();
    await network.setOffline(true);
    lose();
    return new Response('<h1>Bad Gateway</h1>', { status: 502 });
  });
  await step();
  await isLost;
  await app.settle();
  await network.setOffline(false);
}
