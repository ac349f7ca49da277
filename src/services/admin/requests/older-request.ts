import { inject } from '@angular/core';
import { SecureStore } from '../../device/secure-store';
import { Loader } from '../../feedback/loader';
import type { OlderOperation } from '../../requests/older/operations';
import { type ApiResponse, refused, succeeded } from '../../requests/replies';
import { RequestFailure } from '../../requests/send';
import { AdminUser } from '../../session/admin-user';
import { ErrorPanel } from './error-panel';
import { RequestsUnderWay } from './requests-under-way';

/** What a person sees of a request. With none of it, a request runs and fails in silence. */
export interface RequestLook {
  /** The loader's text. */
  loader?: string;
  /** Milliseconds until the loader closes by itself: 30,000 unless given, 0 for never. The reply still counts. */
  limit?: number;
  /** The title of the alert that tells a failure. */
  failure?: string;
}

export interface RequestOptions extends RequestLook {
  /** What counts as success, if not `RESPONSE_MESSAGE` "OK" without a refusal. */
  needs?: 'OK and SUCCESS' | 'SUCCESS';
  /**
   * For a read: the writes that it waits for. A form can be left while its write hangs, and a read that overtook the
   * write would offer the same entry a second time.
   */
  after?: readonly OlderOperation[];
}

/** Resolves with a successful reply. Rejects with `AlreadyTold` after an alert, and else with the failure. */
export type OlderRequest = <Data = unknown>(
  operation: OlderOperation,
  body: unknown,
  options?: RequestOptions,
) => Promise<ApiResponse<Data>>;

const LIMIT = 30_000;

function isSuccess(result: unknown, needs: RequestOptions['needs']): boolean {
  if (needs === 'SUCCESS') return succeeded(result);
  const isOk = (result as ApiResponse | null)?.RESPONSE_MESSAGE === 'OK';
  return isOk && (needs ? succeeded(result) : !refused(result));
}

/** Whether the service has answered and turned the request down. */
export const wasTurnedDown = (failure: unknown) =>
  failure instanceof RequestFailure && failure.status === 200 && !!failure.error;

/**
 * Gives the administrator build's way to the older providers, which themselves never reject:
 * `this.request(this.api.GetKRFNow, body, { loader: 'Getting KRF...', failure: 'KRF fetching failed !' })`.
 */
export function olderRequest(): OlderRequest {
  const secrets = inject(SecureStore);
  const user = inject(AdminUser);
  const loader = inject(Loader);
  const errorPanel = inject(ErrorPanel);
  const underWay = inject(RequestsUnderWay);

  return async <Data>(operation: OlderOperation, body: unknown, options: RequestOptions = {}) => {
    const sent = user.whileSignedIn(
      secrets.get('CREDENTIALS').then(async (own) => {
        if (options.after) await underWay.ended(options.after, body);
        return underWay.send(operation, body, own ?? '');
      }),
    );
    const result = await (options.loader
      ? loader.during(sent, options.loader, options.limit ?? LIMIT)
      : sent);
    if (isSuccess(result, options.needs)) return result as ApiResponse<Data>;

    const failure = result instanceof Error ? result : new RequestFailure(200, 'Refused', result);
    if (options.failure === undefined) throw failure;
    return errorPanel.reject(failure, options.failure);
  };
}
