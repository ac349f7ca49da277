import { send } from '../requests/send';
import { environment } from '../settings/environment';

/** Milliseconds, fewer than for the company's services: the user is typing, or waits to drive off. */
const TIME_LIMIT = 20_000;

export const withMapKey = (address: string, key = environment.mapKey) =>
  address.replaceAll('{key}', encodeURIComponent(key));

/** Adds a path and a query to those of a base address. */
export function serviceAddress(base: string, path: string, query: Record<string, string | number>): string {
  const address = new URL(base, location.href);
  address.pathname = `${address.pathname.replace(/\/+$/, '')}/${path}`;
  for (const [name, value] of Object.entries(query)) address.searchParams.set(name, String(value));
  return address.href;
}

/**
 * Asks a map service. These belong to other companies, so they get neither the user's credentials nor the
 * app's headers.
 */
export function askMapService<Reply>(
  base: string,
  path: string,
  query: Record<string, string | number>,
  dropped?: AbortSignal,
): Promise<Reply | null> {
  const url = serviceAddress(withMapKey(base), path, query);
  return send({ method: 'GET', url, headers: {}, timeout: TIME_LIMIT, dropped });
}
