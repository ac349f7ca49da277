import { type Context, Hono } from 'hono';
import { cors } from 'hono/cors';
import { type Area, type Handler, masterRows, no, ok, Refusal } from './area.ts';
import { AREAS } from './areas.ts';
import type { Store } from './store/store.ts';
import { type User, userOf } from './store/users.ts';
import type { Traffic } from './traffic.ts';

/** Collects one kind of entry, such as the operations, from all areas. Two areas can't use the same name. */
function gather<Entry>(entriesOf: (area: Area) => Record<string, Entry> | undefined): Map<string, Entry> {
  const all = new Map<string, Entry>();
  for (const [name, entry] of AREAS.flatMap((area) => Object.entries(entriesOf(area) ?? {}))) {
    if (all.has(name)) throw new Error(`Two areas answer "${name}"`);
    all.set(name, entry);
  }
  return all;
}

function known<Entry>(entries: Map<string, Entry>, name = ''): Entry {
  const entry = entries.get(name);
  if (!entry) throw new Error(`Nothing answers "${name}"`);
  return entry;
}

const masterLists = gather((area) => area.masterLists);
const leadServices = gather((area) => area.leadServices);

const operations = gather((area) => area.operations)
  .set('GET /api/main/zivav_dropdown', (call) => {
    const list = known(masterLists, call.query.categoryType);
    return typeof list === 'function' ? list(call) : ok(masterRows(list));
  })
  // The two slashes are no mistake: the app sends this path so.
  .set('POST /api/main//update_zivav_lead', (call) =>
    known(leadServices, (call.body as { SERVICE_TYPE: string }).SERVICE_TYPE)(call),
  );

// prettier-ignore
const ALLOWED_HEADERS = [
  'authorization', 'content-type', 'appname', 'appversion', 'appid', 'enctype', 'access-control-allow-origin',
];

async function bodyOf({ req }: Context): Promise<Record<string, unknown>> {
  if (req.header('content-type')?.startsWith('multipart/')) return req.parseBody();
  const text = await req.text();
  return text ? (JSON.parse(text) as Record<string, unknown>) : {};
}

/** Answers the app's requests in place of the company's services. */
export function createApi(store: Store, traffic: Traffic): Hono {
  async function answer(context: Context, handler: Handler, body: unknown): Promise<Response> {
    const { raw: request, path, method } = context.req;
    try {
      const user = userOf(store.users, request.headers.get('authorization'));
      if (!user && /^\/api\/(main|front-line)\//.test(path)) throw new Refusal('Not signed in', 401);
      const [query, params] = [context.req.query(), context.req.param()];
      const reply = await handler({ store, body, query, params, request, user: user as User });
      return reply instanceof Response ? reply : Response.json(reply);
    } catch (error) {
      if (error instanceof Refusal) return Response.json(no(error.message), { status: error.status });
      const fault = `${method} ${path}: ${String(error)}`;
      console.error(fault);
      traffic.faults.push(fault);
      return Response.json(no(fault), { status: 500 });
    }
  }

  const serve = (handler: Handler) => async (context: Context) => {
    const { req } = context;
    const { pathname, search } = new URL(req.url);
    const body = await bodyOf(context);
    const sent = { method: req.method, url: pathname + search, query: req.query(), headers: req.header() };
    const response = await traffic.pass({ ...sent, body: { ...body } }, () => answer(context, handler, body));
    response.headers.set('Cache-Control', 'no-store');
    return response;
  };

  // How many seconds a browser remembers that the app may call. Chrome allows two hours at most.
  const api = new Hono().use(cors({ allowHeaders: ALLOWED_HEADERS, maxAge: 7200 }));
  for (const [operation, handler] of operations) {
    const [method = '', path = ''] = operation.split(' ');
    api.on(method, path, serve(handler));
  }
  return api.all(
    '/api/*',
    serve(() => {
      throw new Error('No such operation');
    }),
  );
}
