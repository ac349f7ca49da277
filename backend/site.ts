import { serveStatic } from '@hono/node-server/serve-static';
import { Hono } from 'hono';

/** A page that shows the app in a frame of a phone's size. */
const PHONE = `<!doctype html>
<title>Zivav on a phone</title>
<meta name="viewport" content="width=device-width, initial-scale=1">
<link rel="icon" href="/assets/imgs/logo.svg">
<body style="display: grid; place-items: center; height: 100dvh; margin: 0; background: #e3dfd7">
<iframe src="/phone/app" title="Zivav" allow="geolocation; camera"
  style="width: min(390px, 100vw); height: min(844px, 100dvh); border: 0; box-shadow: 0 8px 40px #0004"></iframe>`;

/** Starts the app after naming a platform, so that the app takes the browser for a phone. */
const PHONE_APP = `<!doctype html>
<script>
  window.CapacitorCustomPlatform = { name: 'android', plugins: {} };
  fetch('/').then((reply) => reply.text()).then((page) => { document.open(); document.write(page); document.close(); });
</script>`;

/** Files whose name changes with their content, so that a browser can keep them. */
const HASHED = /-[\w-]{8}\.(js|css)$/;

/** Serves the built app, its settings, and the app as a phone shows it. */
export function createSite(settings: object): Hono {
  const script = `window.zivavSettings = ${JSON.stringify(settings)};`;
  return new Hono()
    .get('/settings.js', (context) => context.body(script, 200, { 'Content-Type': 'text/javascript' }))
    .get('/phone', (context) => context.html(PHONE))
    .get('/phone/app', (context) => context.html(PHONE_APP))
    .use(
      serveStatic({
        root: `${import.meta.dirname}/../dist/app/browser`,
        onFound(path, context) {
          if (HASHED.test(path)) context.header('Cache-Control', 'max-age=31536000, immutable');
        },
      }),
    );
}
