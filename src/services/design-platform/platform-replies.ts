import { failureText, type PlatformReply } from '../requests/replies';
import { hasStatus, RequestFailure } from '../requests/send';

export const granted = (reply: PlatformReply): boolean => Number(reply?.status) === 1;

/** Turns a refusal with HTTP status 200 into a failure. A reply without a `status` member is no refusal. */
export function unlessRefused<Reply extends PlatformReply>(reply: Reply): Reply {
  if (reply?.status !== undefined && !granted(reply)) throw new RequestFailure(200, 'Refused', reply);
  return reply;
}

/** As `unlessRefused`, but for changes, which must be confirmed: a reply without a `status` fails too. */
export function ifGranted<Reply extends PlatformReply>(reply: Reply): Reply {
  if (!granted(reply)) throw new RequestFailure(200, 'Refused', reply);
  return reply;
}

function bodyOf(failure: unknown): { status?: unknown; type?: string; message?: string } {
  return failure instanceof RequestFailure ? (failure.error ?? {}) : {};
}

/**
 * Whether a new token can help: the old one has expired, or is refused otherwise, such as the empty one after
 * a failed login.
 */
export function isTokenExpired(failure: unknown): boolean {
  const { status, type } = bodyOf(failure);
  return hasStatus(failure, 401) || (status === false && type === 'TokenExpirationError');
}

/** Copies the platform's reason to `USER_DATA`, where toasts look for it, except that of an expired token. */
export function withReason(failure: unknown): unknown {
  if (!(failure instanceof RequestFailure) || failureText(failure) || isTokenExpired(failure)) return failure;
  return new RequestFailure(failure.status, failure.statusText, { USER_DATA: platformMessage(failure) });
}

/** The reason that the platform gave, to be appended to a text. Without a network it is empty. */
export const platformMessage = (failure: unknown): string => bodyOf(failure).message ?? '';
