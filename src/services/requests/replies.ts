import { hasStatus, RequestFailure, TimeoutError } from './send';

/** What the main and front-line services answer, if anything. What it holds takes a reader, see `answers.ts`. */
export type ApiResponse = {
  SUCCESS?: unknown;
  RESPONSE_MESSAGE?: unknown;
  /** The payload; in a refusal, the reason as a text. */
  USER_DATA?: unknown;
  /** Where some operations have their payload. */
  DATA?: unknown;
  data?: unknown;
  USER_MESSAGE?: unknown;
  TOTAL_LEAD_COUNT?: unknown;
} | null;

/** The design platform's: a status, a message, and the operation's own fields, which take a reader too. */
export type PlatformReply = { status?: unknown; message?: unknown } | null;

export interface UploadReply {
  status?: string | number;
  assetUrl?: string;
}

/** The stored file's link. A reply that reports success without one has stored nothing that could be found. */
export function linkOf(reply: unknown): string | undefined {
  const { status, assetUrl } = (reply || {}) as UploadReply;
  const isStored = status === 'success' || String(status) === '200';
  return isStored && typeof assetUrl === 'string' && assetUrl ? assetUrl : undefined;
}

function member(value: unknown, name: string): unknown {
  return typeof value === 'object' && value ? (value as Record<string, unknown>)[name] : undefined;
}

export function succeeded(reply: unknown): boolean {
  const success = member(reply, 'SUCCESS');
  return success === 1 || success === '1';
}

/** Some operations answer without `SUCCESS`; that is no refusal. */
export function refused(reply: unknown): boolean {
  return member(reply, 'SUCCESS') !== undefined && !succeeded(reply);
}

/** A refusal of our own, with the reason that the person is told. */
export const refusal = (reason: string) =>
  new RequestFailure(200, 'Refused', { SUCCESS: 0, USER_DATA: reason });

/** Why something of which there can be only one is not stored. */
export const RECORDED_MEANWHILE = 'This has been recorded meanwhile. Your entry was not saved.';

/** What a write goes on with when its own reply was lost, and its record was found. */
export const FOUND: ApiResponse = { SUCCESS: 1, USER_DATA: undefined };

/** Turns a refusal that came with status 200 into the failure that it is: `post(…).then(accepted)`. */
export function accepted<Reply>(reply: Reply): Reply {
  if (refused(reply)) throw new RequestFailure(200, 'Refused', reply);
  return reply;
}

/** As `accepted`, for an operation that counts as done only when its `SUCCESS` says so. */
export function confirmed<Reply>(reply: Reply): NonNullable<Reply> {
  if (!reply || !succeeded(reply)) throw new RequestFailure(200, 'Refused', reply);
  return reply;
}

/** Tells the failure that `accepted` throws from that of a request which did not get through. */
export function isRefusal(failure: unknown): boolean {
  return failure instanceof RequestFailure && failure.status === 200 && refused(failure.error);
}

/** To a list, a refusal means no rows: `list().catch(noneIfRefused)`. Any other failure stays one. */
export function noneIfRefused(failure: unknown): never[] {
  if (isRefusal(failure)) return [];
  throw failure;
}

/** For an operation whose empty reply doesn't count as done. Such a failure has no reason to show. */
export function nonEmpty<Reply>(reply: Reply): NonNullable<Reply> {
  if (!reply) throw new RequestFailure(200, 'Empty reply');
  return reply;
}

/** What stands in a reason's place at times, and is none to a person: "null", a record or a page, an exception. */
const NO_REASON = /^\s*(null|undefined|\[?[{<].*|\[object .*|.*\w(Exception|Error)\b.*)?\s*$/is;

/** The reason that the service gave. Without a network there is none. */
export function failureText(failure: unknown): string | undefined {
  const reason = member(member(failure, 'error'), 'USER_DATA');
  return typeof reason === 'string' && !NO_REASON.test(reason) ? reason : undefined;
}

/** What the user is told: the service's reason, else the caller's own text, else what kind of failure it was. */
export function describeFailure(failure: unknown, ownText?: string): string {
  const withCause = ownText && hasStatus(failure, 0) ? `${ownText} There is no connection.` : ownText;
  return failureText(failure) ?? withCause ?? kindOf(failure);
}

/** The same for an update whose texts tell a refusal from a server that has failed. */
export function describeUpdateFailure(failure: unknown, whenRefused: string, doing: string): string {
  if (hasStatus(failure, 200)) return describeFailure(failure, whenRefused);
  const isAnswered = failure instanceof RequestFailure && failure.status > 0;
  return isAnswered
    ? `Internal Server Error while ${doing}.${failureText(failure) ?? ''}`
    : describeFailure(failure);
}

function kindOf(failure: unknown): string {
  if (hasStatus(failure, 0)) return 'No connection. Please check your network and try again.';
  if (failure instanceof TimeoutError) return 'No reply from the server. Please try again.';
  return 'Something went wrong. Please try again.';
}
