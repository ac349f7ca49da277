import { getRequestListener } from '@hono/node-server';
import { once } from 'node:events';
import { createServer, type IncomingMessage, type Server, type ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';
import { createApi } from './api.ts';
import { seededStore } from './seeded-store.ts';
import { createSite } from './site.ts';
import { Traffic } from './traffic.ts';

interface BackendOptions {
  /** The app's settings, as `settings.js` would give them. */
  settings?: object;
  /** The address at which the app reaches the back end, if a proxy stands in between. */
  origin?: string;
}

/** Starts a server at this port, or at a free one. It answers nothing until `serveBackend`. */
export async function listen(port = 0): Promise<Server> {
  const server = createServer().listen(port, '127.0.0.1');
  await once(server, 'listening');
  return server;
}

/** Answers as the company's services, with fresh seed data, and serves the built app beside them. */
export function serveBackend(server: Server, { settings = {}, origin }: BackendOptions = {}) {
  const url = `http://127.0.0.1:${(server.address() as AddressInfo).port}`;
  const store = seededStore(origin ?? url);
  const traffic = new Traffic();
  const app = createApi(store, traffic).route('/', createSite(settings));
  const listener = getRequestListener(app.fetch, { overrideGlobalObjects: false });
  const answer = (request: IncomingMessage, response: ServerResponse) => void listener(request, response);
  server.on('request', answer);

  return {
    url,
    store,
    traffic,
    /** Stops answering, so that the next back end can use the same server. */
    stop() {
      server.off('request', answer);
      server.closeAllConnections();
    },
  };
}

/** Starts the stand-in of the company's services at a port of its own. */
export async function startBackend({ port, ...options }: BackendOptions & { port?: number } = {}) {
  const server = await listen(port);
  const backend = serveBackend(server, options);
  return {
    ...backend,
    stop() {
      server.close();
      backend.stop();
    },
  };
}
