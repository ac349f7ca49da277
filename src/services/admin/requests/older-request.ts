import { inject } from '@angular/core';
import { Loader } from '../../feedback/loader';
import { AlreadyTold } from '../../feedback/toasts';
import { answerOf, answerOrNone, payloadOf } from '../../requests/answers';
import { Credentials } from '../../requests/credentials';
import { HttpHelper } from '../../requests/http-helper';
import type { OlderOperation, OlderStoring } from '../../requests/older/operations';
import type { Kind } from '../../requests/reader';
import { type ApiResponse, refused, succeeded } from '../../requests/replies';
import { RequestFailure } from '../../requests/send';
import type { Turn } from '../../requests/write-path';
import type { Held } from '../../values/held';
import { siteAmong } from '../../views/open-view';
import { Changes } from '../../writes/changes';
import { type Write, Writes } from '../../writes/writes';
import { ErrorPanel } from './error-panel';

/** What the user sees of a request. Without any of these, it shows neither a loader nor an alert. */
export interface RequestLook {
  /** The loader's text. */
  loader?: string;
  /** Milliseconds until the loader closes, while the request goes on: 30,000 unless given, 0 for never. */
  limit?: number;
  /** The title of the alert that tells a failure. */
  failure?: string;
}

export interface RequestOptions extends RequestLook {
  /** What counts as success. Without this, it is the `RESPONSE_MESSAGE` "OK" without a refusal. */
  needs?: 'OK and SUCCESS' | 'SUCCESS';
  /** Only for a list: "NO DATA FOUND", or no list at all, means that it has no rows. See `answerOrNone`. */
  mayBeNone?: boolean;
}

/**
 * Resolves with the reply, or, if the options say what it must hold, with that `answer`; a reply without it
 * counts as failed. Rejects with `AlreadyTold` after an alert, and otherwise with the failure.
 */
interface OlderRequest {
  <Answer>(
    operation: OlderOperation,
    body: unknown,
    options: RequestOptions & { answer: Kind<Answer> },
  ): Promise<Answer>;
  (operation: OlderOperation, body: unknown, options?: RequestOptions): Promise<ApiResponse>;
}

/** A record to store, with the older operation that does so and with what `Writes` needs to know. */
export interface OlderRecord<Basis> extends Omit<Write<ApiResponse, Basis>, 'send'> {
  operation: OlderStoring;
  /** What the reply must hold, such as an id. If the reply is lost, `find` has to give it. */
  answer?: Kind<unknown>;
  /** Makes the request's body. Without it, the `entries` are the body. */
  bodyOf?: (basis: Basis) => unknown;
}

/** Stores something about a site, through `Writes`. It resolves and rejects as an `OlderRequest` does. */
type OlderWrite = <Basis = undefined>(
  about: string | number,
  record: OlderRecord<Basis>,
  options?: RequestOptions,
) => Promise<ApiResponse>;

const LIMIT = 30_000;

function isSuccess(result: unknown, needs: RequestOptions['needs']): boolean {
  if (needs === 'SUCCESS') return succeeded(result);
  const isOk = (result as ApiResponse | null)?.RESPONSE_MESSAGE === 'OK';
  return isOk && (needs ? succeeded(result) : !refused(result));
}

/** Whether the service has answered and turned the request down. */
export const wasTurnedDown = (failure: unknown) =>
  failure instanceof RequestFailure && failure.status === 200 && !!failure.error;

/** What both kinds of request share: credentials, success test, loader and alert. */
function older() {
  const credentials = inject(Credentials);
  const http = inject(HttpHelper);
  const loader = inject(Loader);
  const errorPanel = inject(ErrorPanel);
  const changes = inject(Changes);

  async function perform(
    call: (credentials: string) => Promise<unknown>,
    needs: RequestOptions['needs'],
    stores?: boolean,
  ): Promise<ApiResponse> {
    const reject = (result: unknown) => {
      if (result instanceof Error) throw result;
      return result;
    };
    const result = await http.whileCurrent(credentials.use((own) => call(own).then(reject), stores));
    if (isSuccess(result, needs)) return result as ApiResponse;
    throw new RequestFailure(200, 'Refused', result);
  }

  async function show<Reply>(request: Promise<Reply>, options: RequestOptions, siteId: Held): Promise<Reply> {
    const { isReturning } = changes;
    const ownPanel = errorPanel.of(siteId);
    try {
      return await (options.loader
        ? loader.during(request, options.loader, options.limit ?? LIMIT)
        : request);
    } catch (failure) {
      // The app reads again by itself when the user comes back to it, so a failure then shows no alert. A
      // refusal still counts, since it can mean "no rows".
      if (isReturning && !wasTurnedDown(failure)) throw new AlreadyTold();
      if (options.failure === undefined) throw failure;
      return ownPanel.reject(failure, options.failure);
    }
  }

  return { perform, show };
}

/**
 * Gives the function through which the administrator build calls the older providers. It rejects when a
 * request fails, which the providers themselves never do:
 *
 *     this.request(this.api.GetMiscOrders, query, { loader: 'Please wait...', answer: list(miscOrder) });
 */
export function olderRequest(): OlderRequest {
  const { perform, show } = older();
  return (
    operation: OlderOperation,
    body: unknown,
    options: RequestOptions & { answer?: Kind<unknown> } = {},
  ) => {
    const { answer, mayBeNone, needs } = options;
    const reply = perform((own) => operation(body, own), needs);
    const answered =
      answer && (mayBeNone ? answerOrNone(answer as Kind<unknown[]>, reply) : reply.then(answerOf(answer)));
    // The overloads of `OlderRequest` tell the caller which of the two it gets.
    return show<never>((answered ?? reply) as Promise<never>, options, siteAmong({ body })?.SITE_ID);
  };
}

/**
 * Gives the function for a request that stores something:
 *
 *     this.store(site.SITE_ID, { kind: 'job card', operation: this.api.CreateIJCForm, entries, find }, options);
 */
export function olderWrite(): OlderWrite {
  const { perform, show } = older();
  const writes = inject(Writes);
  return <Basis>(
    about: string | number,
    { operation, answer, bodyOf, ...write }: OlderRecord<Basis>,
    options: RequestOptions = {},
  ) => {
    const send = async (turn: Turn, basis: Basis) => {
      const body = bodyOf ? bodyOf(basis) : write.entries;
      const reply = await perform((own) => operation(body, own, turn), options.needs, true);
      if (answer) payloadOf(reply?.USER_DATA, answer);
      return reply;
    };
    return show(writes.write<ApiResponse, Basis>(about, { ...write, send }), options, about);
  };
}
