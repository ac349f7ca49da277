import { environment, isProduction } from '../../settings/environment';
import { mainHeaders, UPLOAD_HEADERS } from '../headers';
import { type OutgoingRequest, RequestFailure, send } from '../send';
import type { Turn } from '../write-path';

/** The body is a record, or ready JSON text. */
export type OlderOperation = (body: unknown, credentials: string) => Promise<unknown>;

/**
 * An older operation never fails: it gives the reply or the failure.
 * An empty reply becomes false, unless it is wanted `raw`.
 */
export function post(request: Omit<OutgoingRequest, 'method'>, { raw = false } = {}): Promise<unknown> {
  return send({ method: 'POST', ...request }).then(
    (reply) => (raw ? reply : reply || false),
    resultOfFailure,
  );
}

/** Screens take a `status` of 200 for a stored upload, so a reply that is no JSON must not show its status. */
function resultOfFailure(failure: unknown): unknown {
  const isUnreadable = failure instanceof RequestFailure && failure.status >= 200 && failure.status < 300;
  return isUnreadable ? (failure.error as { error: unknown }).error : failure;
}

export const TIMEOUT = 60_000;

const on =
  (base: string) =>
  (name: string, options?: { raw: true }): OlderOperation =>
  (body, credentials) =>
    post({ url: base + name, headers: mainHeaders(credentials), body, timeout: TIMEOUT }, options);

/** An older operation that stores something. Only `olderWrite()` calls it. */
export type OlderStoring = (body: unknown, credentials: string, turn: Turn) => Promise<unknown>;

/** These make a provider's operations from the names of their endpoints. */
export const main = on(environment.Zivav_URL);
export const frontLine = on(environment.Generic_URL);
export const storing = (operation: OlderOperation): OlderStoring => operation;

/** Makes an upload to the file store, below a sub-folder if one is given. */
export function uploadTo(...subFolder: string[]) {
  return (fileName: string, data: Blob, name: string, folder: string, timeout: number): Promise<unknown> => {
    const form = new FormData();
    form.append('fileData', data, fileName);
    form.append('fileContainer', 'roderero');
    form.append('fileLoc', [isProduction ? 'zivav' : 'zivav/test', ...subFolder, folder, name].join('/'));
    form.append('fileAppData', 'zivav');
    return post({ url: environment.zivavStoreImage, headers: UPLOAD_HEADERS, body: form, timeout });
  };
}
