import { type Kind, list } from './reader';
import { accepted, type ApiResponse } from './replies';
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

/**
 * The rows that a lookup finds, if any: `answerOrNone(list(payment), post(…))`. That there are none, the services say by an
 * empty list, by an empty text or null in its place, or by a refusal such as "NO DATA FOUND".
 */
export function answerOrNone<Row>(rows: Kind<Row[]>, request: Promise<ApiResponse>): Promise<Row[]> {
  const read = (value: unknown) => (value === '' || value === null ? [] : rows.read(value));
  return request.then(answerOf({ read })).catch(noneIfNotFound);
}

/** As `answerOf`, for what a reply holds elsewhere than in `USER_DATA`. */
export function payloadOf<Payload>(value: unknown, payload: Kind<Payload>): Payload {
  const read = payload.read(value);
  if (read === undefined) throw new RequestFailure(200, 'The reply holds no answer');
  return read;
}

/** A record that comes by itself. That there is none may come as an empty list. */
export const single = <Row>(row: Kind<Row>): Kind<Row[]> => ({
  read: (value) => list(row).read(typeof value === 'object' ? [value].flat() : value),
});

/** "No data", "NO_DATA_FOUND", "Data not found". */
const NONE =
  /^\W*(no (data|records?)|no( \w+)* (found|available)|(data|records?|details|customer) not found)\W*$/i;

/** To a step, a refusal means none only where it says so, also with a status such as 400: `look().catch(noneIfNotFound)`. */
export function noneIfNotFound(failure: unknown): never[] {
  const isRefusal = failure instanceof RequestFailure && failure.status < 500;
  const reason = isRefusal && (failure.error as ApiResponse)?.USER_DATA;
  if (Array.isArray(reason) ? !reason.length : NONE.test(String(reason).replaceAll('_', ' '))) return [];
  throw failure;
}
