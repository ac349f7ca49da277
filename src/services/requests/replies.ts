import { RequestFailure } from './send';

/** The envelope of the main and front-line services. */
export interface ApiResponse<Data = unknown> {
  SUCCESS?: number | string;
  RESPONSE_MESSAGE?: string;
  /** The payload; in a refusal, the reason as a text. */
  USER_DATA: Data;
  TOTAL_LEAD_COUNT?: number | string;
}

export interface UploadReply {
  status?: string | number;
  assetUrl?: string;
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

/** Turns a refusal that came with status 200 into the failure that it is: `post(…).then(accepted)`. */
export function accepted<Reply>(reply: Reply): Reply {
  if (refused(reply)) throw new RequestFailure(200, 'Refused', reply);
  return reply;
}

/** For an operation whose empty reply doesn't count as done. Such a failure has no reason to show. */
export function nonEmpty<Reply>(reply: Reply): Reply {
  if (!reply) throw new RequestFailure(200, 'Empty reply');
  return reply;
}

/** The reason that the service gave. Without a network there is none. */
export function failureText(failure: unknown): string | undefined {
  const reason = member(member(failure, 'error'), 'USER_DATA');
  return typeof reason === 'string' && reason ? reason : undefined;
}

/** The rows of a reply. "None" comes as an empty list, as no list, or as a list of one empty object. */
export function rows<Row extends object>(reply: ApiResponse<Row[]> | null | undefined): Row[] {
  const data = reply?.USER_DATA;
  return Array.isArray(data) ? data.filter((row) => row && Object.keys(row).length > 0) : [];
}
