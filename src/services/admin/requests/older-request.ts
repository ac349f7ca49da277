import { inject } from '@angular/core';
import { SecureStore } from '../../device/secure-store';
import { Dialogs } from '../../feedback/dialogs';
import { Loader } from '../../feedback/loader';
import { AlreadyTold } from '../../feedback/toasts';
import type { OlderOperation } from '../../requests/older/operations';
import { type ApiResponse, describeFailure, refused, succeeded } from '../../requests/replies';
import { RequestFailure } from '../../requests/send';
import { AdminUser } from '../../session/admin-user';
import { RequestsUnderWay } from './requests-under-way';

/** What a person sees of a request. With none of it, a request runs and fails in silence. */
export interface RequestLook {
  /** The loader's text. */
  loader?: string;
  /** Milliseconds until the loader closes by itself: 30,000 unless given, 0 for never. The reply still counts. */
  limit?: number;
  /** The title of the alert that tells a failure. */
  failure?: string;
  /**
   * That alert's text for a refusal: the reply's `USER_DATA` as JSON (unless given) or as "plain" text, the whole
   * reply as JSON, or a fixed text. Where no reply came, it says what kind of failure that was.
   */
  shows?: 'USER_DATA' | 'plain' | 'reply' | { text: string };
  /** Where the request's body joins a refusal's text, as JSON. */
  showsBody?: 'before' | 'after';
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

/** The reply with which the service turned a request down; nothing when none came. */
export function refusalOf(failure: unknown): Partial<ApiResponse> | undefined {
  const isReply = failure instanceof RequestFailure && failure.status === 200;
  return isReply && typeof failure.error === 'object' ? (failure.error ?? undefined) : undefined;
}

/** The text of a failure's alert or panel. */
export function failureMessage(failure: unknown, shows: RequestLook['shows'] = 'USER_DATA'): string {
  const reply = refusalOf(failure);
  if (!reply) return describeFailure(failure);
  if (typeof shows === 'object') return shows.text;
  if (shows === 'plain' && typeof reply.USER_DATA === 'string') return reply.USER_DATA;
  return JSON.stringify(shows === 'reply' ? reply : reply.USER_DATA) ?? describeFailure(failure);
}

function alertText(failure: unknown, body: unknown, { shows, showsBody }: RequestLook): string {
  const text = failureMessage(failure, shows);
  if (!showsBody || !refusalOf(failure)) return text;
  return showsBody === 'before' ? JSON.stringify(body) + text : text + JSON.stringify(body);
}

/**
 * Gives the administrator build's way to the older providers, which themselves never reject:
 * `this.request(this.api.GetKRFNow, body, { loader: 'Getting KRF...', failure: 'KRF fetching failed !' })`.
 */
export function olderRequest(): OlderRequest {
  const secrets = inject(SecureStore);
  const user = inject(AdminUser);
  const loader = inject(Loader);
  const dialogs = inject(Dialogs);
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
    void dialogs.notice(options.failure, alertText(failure, body, options));
    throw new AlreadyTold(options.failure, { cause: failure });
  };
}
