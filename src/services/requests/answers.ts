import { type Kind, list } from './reader';
import { accepted, type ApiResponse, failureText, isRefusal } from './replies';
import { RequestFailure } from './send';

/** The rows that a screen lists: `post(…).then(rowsOf(comment))`. To a list, a refusal means none. */
export const rowsOf =
  <Row>(row: Kind<Row>) =>
  (reply: ApiResponse | undefined): Row[] =>
    list(row).read(reply?.USER_DATA) ?? [];

/**
 * What a step depends on: `post(…).then(answerOf(list(payment)))`. An empty list is an answer. A refusal is none, and
 * neither is a success without its payload: both fail.
 */
export const answerOf =
  <Payload>(payload: Kind<Payload>) =>
  (reply: ApiResponse | undefined): Payload =>
    payloadOf(accepted(reply)?.USER_DATA, payload);

/** As `answerOf`, where the service may refuse with "NO DATA FOUND": `post(…).then(answerOrNone(list(payment)))`. */
export const answerOrNone =
  <Row>(payload: Kind<Row[]>) =>
  (reply: ApiResponse | undefined): Row[] => {
    try {
      return answerOf(payload)(reply);
    } catch (failure) {
      return noneIfNotFound(failure);
    }
  };

/** As `answerOf`, for what a reply holds elsewhere than in `USER_DATA`. */
export function payloadOf<Payload>(value: unknown, payload: Kind<Payload>): Payload {
  const read = payload.read(value);
  if (read === undefined) throw new RequestFailure(200, 'The reply holds no answer');
  return read;
}

/** To a step, a refusal means none only where it says so: `look().catch(noneIfNotFound)`. */
export function noneIfNotFound(failure: unknown): never[] {
  const isNone = /^\W*no( \w+)* (found|available)\W*$|^\W*no (data|records?)\W*$/i;
  if (isRefusal(failure) && isNone.test(failureText(failure) ?? '')) return [];
  throw failure;
}
