import { send } from '../requests/send';
import { environment } from '../settings/environment';
/** Shorter than for the company's services: somebody is typing, or waits to drive off. */
const TIME_LIMIT = 20_000;
export const withMapKey = (address, key = environment.mapKey) => address.replaceAll('{key}', encodeURIComponent(key));
/** The path goes behind that of the base address, whose own query is kept. */
export function serviceAddress(base, path, query) {
    const address = new URL(base, location.href);
    address.pathname = `${address.pathname.replace(/\/+$/, '')}/${path}`;
    for (const [name, value] of Object.entries(query))
        address.searchParams.set(name, String(value));
    return address.href;
}
/** The map services are other people's, so they get neither the user's credentials nor the app's headers. */
export function askMapService(base, path, query, dropped) {
    const url = serviceAddress(withMapKey(base), path, query);
    return send({ method: 'GET', url, headers: {}, timeout: TIME_LIMIT, dropped });
}
