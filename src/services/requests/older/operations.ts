import { environment, isProduction } from '../../settings/environment';
import { mainHeaders, UPLOAD_HEADERS } from '../headers';
import { type OpenPath, pathOf } from '../paths';
import { type OutgoingRequest, RequestFailure, send, TIMEOUT } from '../send';
import type { Turn, WritePath } from '../write-path';

/**
 * An operation of the older providers. Its body is a record or ready JSON text. One that stores something
 * also needs the `Turn` that only `Writes` can give.
 */
type Operation<Path> = { readonly path: Path } & ((
  body: unknown,
  credentials: string,
  turn: Path extends WritePath ? Turn : void,
) => Promise<unknown>);

export type OlderOperation = Operation<OpenPath>;
export type OlderStoring = Operation<WritePath>;

/**
 * Sends a request for an older operation, which never rejects: after a failure, that is its result. An empty
 * reply becomes false, unless it is wanted `raw`.
 */
export function post(request: Omit<OutgoingRequest, 'method'>, { raw = false } = {}): Promise<unknown> {
  return send({ method: 'POST', ...request }).then(
    (reply) => (raw ? reply : reply || false),
    resultOfFailure,
  );
}

/** Screens take a `status` of 200 for a stored upload, so a reply that is no JSON must not show its own. */
function resultOfFailure(failure: unknown): unknown {
  const isUnreadable = failure instanceof RequestFailure && failure.status >= 200 && failure.status < 300;
  return isUnreadable ? (failure.error as { error: unknown }).error : failure;
}

const on =
  (base: string, timeout = TIMEOUT.usual) =>
  <Path extends OpenPath | WritePath>(path: Path, options?: { raw: true }): Operation<Path> => {
    const url = base + pathOf(path);
    const call = (body: unknown, credentials: string) =>
      post({ url, headers: mainHeaders(credentials), body, timeout }, options);
    return Object.assign(call, { path });
  };

/** Each makes an operation of a provider from its path. */
export const main = on(environment.Zivav_URL);
export const makesFile = on(environment.Zivav_URL, TIMEOUT.long);
export const frontLine = on(environment.Generic_URL);

/** Makes a function that uploads a file to the file store, into a sub-folder if one is given. */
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
