import { failureText, type PlatformReply } from '../requests/replies';
import { hasStatus, RequestFailure } from '../requests/send';

export const granted = (reply: PlatformReply): boolean => Number(reply?.status) === 1;

/** Turns a refusal that came with status 200 into a failure. Some replies have no `status`; that is no refusal. */
export function unlessRefused<Reply extends PlatformReply>(reply: Reply): Reply {
  if (reply?.status !== undefined && !granted(reply)) throw new RequestFailure(200, 'Refused', reply);
  return reply;
}

/** For a change that counts as made only when the reply says so. */
export function ifGranted<Reply extends PlatformReply>(reply: Reply): Reply {
  if (!granted(reply)) throw new RequestFailure(200, 'Refused', reply);
  return reply;
}

function bodyOf(failure: unknown): { status?: unknown; type?: string; message?: string } {
  return failure instanceof RequestFailure ? (failure.error ?? {}) : {};
}

/** Also one that is refused for another reason, such as the empty one that a failed login has left. */
export function isTokenExpired(failure: unknown): boolean {
  const { status, type } = bodyOf(failure);
  return hasStatus(failure, 401) || (status === false && type === 'TokenExpirationError');
}

/** Puts the platform's reason where the toasts look for any service's. An expired token has none that helps. */
export function withReason(failure: unknown): unknown {
  if (!(failure instanceof RequestFailure) || failureText(failure) || isTokenExpired(failure)) return failure;
  return new RequestFailure(failure.status, failure.statusText, { USER_DATA: platformMessage(failure) });
}

/** The reason that the platform gave, to be appended to a text. Without a network it is empty. */
export const platformMessage = (failure: unknown): string => bodyOf(failure).message ?? '';
