// The production build on a phone, served as a deployment would serve it: compressed, over HTTP/2.
import { getRequestListener } from '@hono/node-server';
import { type Browser, chromium } from '@playwright/test';
import { Hono } from 'hono';
import { compress } from 'hono/compress';
import { execFileSync } from 'node:child_process';
import { once } from 'node:events';
import { createSecureServer } from 'node:http2';
import type { AddressInfo } from 'node:net';
import { createApi } from '../backend/api.ts';
import { seededStore } from '../backend/seeded-store.ts';
import { createSite } from '../backend/site.ts';
import { Traffic } from '../backend/traffic.ts';
import { App } from '../e2e/support/app.ts';
import { Backend } from '../e2e/support/backend.ts';
import { findBrowser } from '../scripts/find-browser.ts';

/** The values of the presets that the browser's developer tools have under these names. */
export const NETWORKS = {
  'Slow 4G': { latency: 562.5, downloadThroughput: 180_000, uploadThroughput: 84_375 },
  'Fast 4G': { latency: 165, downloadThroughput: 1_012_500, uploadThroughput: 168_750 },
};

export type Rig = Awaited<ReturnType<typeof startRig>>;

/** Makes a key and its certificate, in one text. They are used for this run only. */
function certificate(): string {
  const request = 'req -x509 -newkey rsa:2048 -nodes -subj /CN=localhost -keyout - -out -';
  return execFileSync('openssl', request.split(' '), {
    encoding: 'utf8',
    stdio: ['ignore', 'pipe', 'ignore'],
  });
}

async function serve(settings: object): Promise<Backend> {
  const pem = certificate();
  const server = createSecureServer({ key: pem, cert: pem }).listen(0, '127.0.0.1').unref();
  await once(server, 'listening');
  const url = `https://127.0.0.1:${(server.address() as AddressInfo).port}`;
  const [store, traffic] = [seededStore(url), new Traffic()];
  const app = new Hono()
    .use(compress())
    .route('/', createApi(store, traffic))
    .route('/', createSite({ automation: true, ...settings }));
  const listener = getRequestListener(app.fetch, { overrideGlobalObjects: false });
  server.on('request', (request, response) => void listener(request, response));
  return new Backend({ url, store, traffic, stop: () => void server.close() });
}

async function startRig(browser: Browser, animated: boolean, settings: object) {
  const backend = await serve(settings);
  const page = await browser.newPage({ viewport: { width: 390, height: 844 }, hasTouch: true });
  await page.addInitScript(() =>
    Object.assign(window, { CapacitorCustomPlatform: { name: 'android', plugins: {} } }),
  );
  const tools = await page.context().newCDPSession(page);
  await tools.send('Network.enable');
  return {
    backend,
    page,
    app: new App(page, backend, animated),
    slowProcessor: () => tools.send('Emulation.setCPUThrottlingRate', { rate: 4 }),
    slowNetwork: (network: keyof typeof NETWORKS) =>
      tools.send('Network.emulateNetworkConditions', { offline: false, ...NETWORKS[network] }),
    async memory() {
      await tools.send('HeapProfiler.collectGarbage');
      await tools.send('HeapProfiler.collectGarbage');
      const { nodes } = await tools.send('Memory.getDOMCounters');
      const { usedSize } = await tools.send('Runtime.getHeapUsage');
      return { nodes, megabytes: usedSize / 1e6 };
    },
  };
}

/** Runs a measurement with a browser and a back end of its own. */
export async function measure(
  run: (rig: Rig) => Promise<void>,
  { animated = true, settings = {} } = {},
): Promise<void> {
  const browser = await chromium.launch({
    executablePath: findBrowser(),
    args: ['--ignore-certificate-errors'],
  });
  try {
    await run(await startRig(browser, animated, settings));
  } finally {
    await browser.close();
  }
}
