import { getRequestListener } from '@hono/node-server';
import { once } from 'node:events';
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { createApi } from './api.ts';
import { seededStore } from './seeded-store.ts';
import { createSite } from './site.ts';
import { Traffic } from './traffic.ts';

interface BackendOptions {
  /** A free one unless given. */
  port?: number;
  /** The app's settings, as `settings.js` would give them. */
  settings?: object;
  /** Where the app reaches the back end, when a proxy stands in between. */
  origin?: string;
}

/** Starts the stand-in of the company's services, with fresh seed data, and serves the built app beside it. */
export async function startBackend({ port = 0, settings = {}, origin }: BackendOptions = {}) {
  const server = createServer().listen(port, '127.0.0.1');
  await once(server, 'listening');
  const url = `http://127.0.0.1:${(server.address() as AddressInfo).port}`;

  const store = seededStore(origin ?? url);
  const traffic = new Traffic();
  const app = createApi(store, traffic).route('/', createSite(settings));
  const listener = getRequestListener(app.fetch, { overrideGlobalObjects: false });
  server.on('request', (request, response) => void listener(request, response));

  return {
    url,
    store,
    traffic,
    stop() {
      server.close();
      server.closeAllConnections();
    },
  };
}
