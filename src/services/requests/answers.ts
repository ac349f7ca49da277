import { type Kind, list } from './reader';
import { accepted, type ApiResponse } from './replies';
import { RequestFailure } from './send';

/** Reads the rows that a screen lists: `post(…).then(rowsOf(comment))`. A refusal gives an empty list. */
export const rowsOf =
  <Row>(row: Kind<Row>) =>
  (reply: ApiResponse | undefined): Row[] =>
    list(row).read(reply?.USER_DATA) ?? [];

/**
 * Reads a reply that a step depends on: `post(…).then(answerOf(list(payment)))`. An empty list is an answer,
 * but a refusal rejects, and so does a success without its payload.
 */
export const answerOf =
  <Payload>(payload: Kind<Payload>) =>
  (reply: ApiResponse | undefined): Payload =>
    payloadOf(accepted(reply)?.USER_DATA, payload);

/**
 * Reads the rows that a lookup finds, if any: `answerOrNone(list(payment), post(…))`. Services say that there
 * are none by an empty list, an empty text, null, or a refusal such as "NO DATA FOUND".
 */
export function answerOrNone<Row>(rows: Kind<Row[]>, request: Promise<ApiResponse>): Promise<Row[]> {
  const read = (value: unknown) => (value === '' || value === null ? [] : rows.read(value));
  return request.then(answerOf({ read })).catch(noneIfNotFound);
}

/** As `answerOf`, for a payload that stands elsewhere in the reply than in `USER_DATA`. */
export function payloadOf<Payload>(value: unknown, payload: Kind<Payload>): Payload {
  const read = payload.read(value);
  if (read === undefined) throw new RequestFailure(200, 'The reply holds no answer');
  return read;
}

/** Gives a payload that is one record as a list of one. An empty list in its place means "none". */
export const single = <Row>(row: Kind<Row>): Kind<Row[]> => ({
  read: (value) => list(row).read(typeof value === 'object' ? [value].flat() : value),
});

/** Refusals that mean "none": "No data", "NO_DATA_FOUND", "Data not found". */
const NONE =
  /^\W*(no (data|records?)|no( \w+)* (found|available)|(data|records?|details|customer) not found)\W*$/i;

/**
 * Gives an empty list for a refusal that says that nothing was found, also with a status such as 400. Any
 * other failure stays one: `look().catch(noneIfNotFound)`.
 */
export function noneIfNotFound(failure: unknown): never[] {
  const isRefusal = failure instanceof RequestFailure && failure.status < 500;
  const reason = isRefusal && (failure.error as ApiResponse)?.USER_DATA;
  if (Array.isArray(reason) ? !reason.length : NONE.test(String(reason).replaceAll('_', ' '))) return [];
  throw failure;
}
