import type { Store } from './store/store.ts';
import type { User } from './store/users.ts';

/** What a handler gets of a call. It doesn't check the body, since only the app calls. */
export interface Call {
  store: Store;
  // eslint-disable-next-line @typescript-eslint/no-explicit-any -- each handler names the shape that it expects
  body: any;
  query: Record<string, string | undefined>;
  /** The values of the path's ":name" segments. */
  params: Record<string, string | undefined>;
  request: Request;
  /** The user who sent the call. The main and front-line services refuse a call without valid credentials. */
  user: User;
}

/** Gives the reply: a `Response`, or anything else to be sent as JSON with status 200. */
export type Handler = (call: Call) => unknown;

/** One business area's share of the back end. */
export interface Area {
  /** The handlers, by method and path, such as "POST /api/main/get_site". Paths are case-sensitive. */
  operations?: Record<string, Handler>;
  /** The lists of "zivav_dropdown", by its `categoryType`: their texts, or a handler for any other reply. */
  masterLists?: Record<string, readonly string[] | Handler>;
  /** The handlers of "/update_zivav_lead", by the `SERVICE_TYPE` of its body. */
  leadServices?: Record<string, Handler>;
  /** Adds the area's own seed data, after the users and leads. */
  seed?: (store: Store) => void;
}

export function ok(USER_DATA: unknown = '', more: object = {}) {
  return { SUCCESS: '1', RESPONSE_MESSAGE: 'OK', USER_DATA, ...more };
}

/** The reply with which a service refuses a call although the status is 200. */
export function no(reason: string) {
  return { SUCCESS: '0', RESPONSE_MESSAGE: 'FAILED', USER_DATA: reason };
}

/** A refusal with an error status. Any function that a handler calls can throw it. */
export class Refusal extends Error {
  readonly status: number;

  constructor(reason: string, status = 400) {
    super(reason);
    this.status = status;
  }
}

/** A reply with one page of a list, and the number of all its rows. */
export function paged(rows: unknown[], limit: unknown, offset: unknown) {
  const start = Number(offset ?? 0);
  return ok(rows.slice(start, start + Number(limit ?? rows.length)), { TOTAL_LEAD_COUNT: rows.length });
}

export function masterRows(values: readonly string[]) {
  return values.map((VALUE, index) => ({ ID: String(index + 1), VALUE }));
}

/** The filter that a request carries in its `PARAM` and `VALUE` lists. */
export function filterOf(body: { PARAM?: { KEY: string }[]; VALUE?: { KEY?: string | number }[] }) {
  return Object.fromEntries(
    (body.PARAM ?? []).map(({ KEY }, index) => [KEY, String(body.VALUE?.[index]?.KEY)]),
  );
}
