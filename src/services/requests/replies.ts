import { hasStatus, RequestFailure, TimeoutError } from './send';

/** A reply of the main or the front-line service, if any. Its payload needs a reader, see `answers.ts`. */
export type ApiResponse = {
  SUCCESS?: unknown;
  RESPONSE_MESSAGE?: unknown;
  /** The payload; in a refusal, the reason as a text. */
  USER_DATA?: unknown;
  /** Some operations have their payload here. */
  DATA?: unknown;
  data?: unknown;
  USER_MESSAGE?: unknown;
  TOTAL_LEAD_COUNT?: unknown;
} | null;

/** A reply of the design platform: status, message, and the operation's own fields, which need a reader. */
export type PlatformReply = { status?: unknown; message?: unknown } | null;

export interface UploadReply {
  status?: string | number;
  assetUrl?: string;
}

/**
 * The link of an uploaded file. Without a link the upload counts as failed, also if the reply reports
 * success: nobody could find the file.
 */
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

/** Makes a refusal by the app itself, with the reason that the user reads. */
export const refusal = (reason: string) =>
  new RequestFailure(200, 'Refused', { SUCCESS: 0, USER_DATA: reason });

/** Says why something that a lead has only once wasn't stored: somebody else was quicker. */
export const RECORDED_MEANWHILE = 'This has been recorded meanwhile. Your entry was not saved.';

/** Takes the place of a write's reply if that was lost, but its record was found. */
export const FOUND: ApiResponse = { SUCCESS: 1, USER_DATA: undefined };

/** Turns a refusal with status 200 into a failure: `post(…).then(accepted)`. Any other reply passes. */
export function accepted<Reply>(reply: Reply): Reply {
  if (refused(reply)) throw new RequestFailure(200, 'Refused', reply);
  return reply;
}

/** As `accepted`, for an operation that counts as done only when its `SUCCESS` says so. */
export function confirmed<Reply>(reply: Reply): NonNullable<Reply> {
  if (!reply || !succeeded(reply)) throw new RequestFailure(200, 'Refused', reply);
  return reply;
}

/** Whether a failure is a refusal that `accepted` has thrown, and not a request that didn't get through. */
export function isRefusal(failure: unknown): boolean {
  return failure instanceof RequestFailure && failure.status === 200 && refused(failure.error);
}

/** Gives an empty list for a refusal: `list().catch(noneIfRefused)`. Any other failure stays one. */
export function noneIfRefused(failure: unknown): never[] {
  if (isRefusal(failure)) return [];
  throw failure;
}

/** Rejects an empty reply, where that doesn't count as done. Such a failure has no reason to show. */
export function nonEmpty<Reply>(reply: Reply): NonNullable<Reply> {
  if (!reply) throw new RequestFailure(200, 'Empty reply');
  return reply;
}

/**
 * Texts that some replies have in place of a reason, but that tell the user nothing: "null", a record, a web
 * page, an exception.
 */
const NO_REASON = /^\s*(null|undefined|\[?[{<].*|\[object .*|.*\w(Exception|Error)\b.*)?\s*$/is;

/** The reason that the service gave, if any. */
export function failureText(failure: unknown): string | undefined {
  const reason = member(member(failure, 'error'), 'USER_DATA');
  return typeof reason === 'string' && !NO_REASON.test(reason) ? reason : undefined;
}

/** What the user reads: the service's reason, else the caller's own text, else the kind of failure. */
export function describeFailure(failure: unknown, ownText?: string): string {
  const withCause = ownText && hasStatus(failure, 0) ? `${ownText} There is no connection.` : ownText;
  return failureText(failure) ?? withCause ?? kindOf(failure);
}

/** As `describeFailure`, for an update that says one thing of a refusal and another of a failed server. */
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
