import { serveStatic } from '@hono/node-server/serve-static';
import { Hono } from 'hono';

/** The app in a frame of a phone's size. */
const PHONE = `<!doctype html>
<title>Zivav on a phone</title>
<meta name="viewport" content="width=device-width, initial-scale=1">
<link rel="icon" href="/assets/imgs/logo.svg">
<body style="display: grid; place-items: center; height: 100dvh; margin: 0; background: #e3dfd7">
<iframe src="/phone/app" title="Zivav" allow="geolocation; camera"
  style="width: min(390px, 100vw); height: min(844px, 100dvh); border: 0; box-shadow: 0 8px 40px #0004"></iframe>`;

/** A page that names a platform before the app starts is a phone to the app. */
const PHONE_APP = `<!doctype html>
<script>
  window.CapacitorCustomPlatform = { name: 'android', plugins: {} };
  fetch('/').then((reply) => reply.text()).then((page) => { document.open(); document.write(page); document.close(); });
</script>`;

/** The build names these files by their content. */
const HASHED = /-[\w-]{8}\.(js|css)$/;

/** The built app, its settings, and its phone form. */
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
