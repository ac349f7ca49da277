import { environment, isProduction } from '../../settings/environment';
import { mainHeaders, UPLOAD_HEADERS } from '../headers';
import { type OpenPath, pathOf } from '../paths';
import { type OutgoingRequest, RequestFailure, send, TIMEOUT } from '../send';
import type { Turn, WritePath } from '../write-path';

/** The body is a record, or ready JSON text. What stores something also asks for the turn that `Writes` gives. */
type Operation<Path> = { readonly path: Path } & ((
  body: unknown,
  credentials: string,
  turn: Path extends WritePath ? Turn : void,
) => Promise<unknown>);

export type OlderOperation = Operation<OpenPath>;
export type OlderStoring = Operation<WritePath>;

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

const on =
  (base: string, timeout = TIMEOUT.usual) =>
  <Path extends OpenPath | WritePath>(path: Path, options?: { raw: true }): Operation<Path> => {
    const url = base + pathOf(path);
    const call = (body: unknown, credentials: string) =>
      post({ url, headers: mainHeaders(credentials), body, timeout }, options);
    return Object.assign(call, { path });
  };

/** These make a provider's operations from their paths. */
export const main = on(environment.Zivav_URL);
export const makesFile = on(environment.Zivav_URL, TIMEOUT.long);
export const frontLine = on(environment.Generic_URL);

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
