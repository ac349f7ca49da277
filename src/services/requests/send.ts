import { asItCame } from './reader';

export interface OutgoingRequest {
  method: 'GET' | 'POST' | 'PUT' | 'DELETE';
  url: string;
  headers: Record<string, string>;
  /** A text or a form goes out as it is, anything else as JSON. */
  body?: unknown;
  /** Milliseconds. */
  timeout?: number;
  /** Ends the request when its answer is no longer wanted. */
  dropped?: AbortSignal;
}

/** Milliseconds until a request is given up. Files, reports and the design platform get more time. */
export const TIMEOUT = { usual: 60_000, long: 5 * 60_000 };

/** A request that got no usable answer. It never holds the address, which may carry a secret. */
export class RequestFailure extends Error {
  override readonly name = 'RequestFailure';

  /** The HTTP status; 0 when the server could not be reached. */
  readonly status: number;
  readonly statusText: string;
  /** The body of the reply, if there was one. */
  readonly error?: unknown;

  constructor(status: number, statusText: string, error?: unknown) {
    super(`Request failed: ${status} ${statusText}`);
    this.status = status;
    this.statusText = statusText;
    this.error = error;
  }
}

export const hasStatus = (failure: unknown, status: number) =>
  failure instanceof RequestFailure && failure.status === status;

export class TimeoutError extends Error {
  override readonly name = 'TimeoutError';
}

/** Statuses with which a gateway between the app and the service gives up waiting for the service. */
const GATEWAY_GAVE_UP = [408, 502, 503, 504];

/**
 * Whether a failure is an answer of the service itself. After any other one (no network, no reply in time, a
 * web page in place of a reply), the service may well have done what it was asked.
 */
export function hasAnswered(failure: unknown): boolean {
  if (!(failure instanceof RequestFailure))
    return !(failure instanceof TimeoutError || failure instanceof SyntaxError);
  const { status, error } = failure;
  if (status === 0 || GATEWAY_GAVE_UP.includes(status)) return false;
  if (status >= 400 && status < 500) return true;
  return typeof error === 'object' && !!error && !('text' in error);
}

/** Passes on a reply or failure only if it is still wanted by then. Otherwise the result stays pending. */
export async function whileWanted<Reply>(request: Promise<Reply>, isWanted: () => boolean): Promise<Reply> {
  await request.catch(() => undefined);
  return isWanted() ? request : new Promise<never>(() => undefined);
}

/** The addresses that are being read through the browser's cache. */
const reading = new Set<string>();

/** Sends one request and gives its parsed reply (null for an empty one), without judging what it says. */
export async function send<Reply>(request: OutgoingRequest): Promise<Reply> {
  const { method, url, headers, body, timeout, dropped } = request;
  const limit = timeout ? AbortSignal.timeout(timeout) : undefined;
  const signal = dropped ? either(dropped, limit) : limit;
  // A browser makes a second read of an address wait for the first, so the second one skips the cache. Others don't:
  // without the cache, a browser asks a server of another origin for permission each time.
  const isSecond = method === 'GET' && reading.has(url);
  const isFirst = method === 'GET' && !isSecond;
  const cache = isSecond ? 'no-store' : 'default';
  if (isFirst) reading.add(url);
  let response: Response;
  let text: string;
  try {
    response = await fetch(url, { method, headers, body: encode(body), signal, cache });
    text = await response.text();
  } catch {
    throw limit?.aborted ? new TimeoutError('No reply in time') : new RequestFailure(0, 'Unknown Error');
  } finally {
    if (isFirst) reading.delete(url);
  }

  // HTTP/2 sends no status texts, but this one decides whether an upload is offered again.
  const statusText = response.status === 405 ? 'Method Not Allowed' : response.statusText;
  let reply: unknown;
  try {
    reply = text ? JSON.parse(text) : null;
  } catch (error) {
    throw new RequestFailure(response.status, statusText, response.ok ? { error, text } : text);
  }
  if (!response.ok) throw new RequestFailure(response.status, statusText, reply);
  return reply as Reply;
}

/** Does what `AbortSignal.any` does, which iOS lacks before 17.4. */
function either(...signals: (AbortSignal | undefined)[]): AbortSignal {
  const both = new AbortController();
  for (const signal of signals) signal?.addEventListener('abort', () => both.abort());
  return both.signal;
}

function encode(body: unknown): BodyInit | undefined {
  if (body == null) return undefined;
  if (typeof body === 'string' || body instanceof FormData) return body;
  return JSON.stringify(body, (_, value: unknown) => asItCame(value));
}
