export interface SentRequest {
  method: string;
  /** The path and the query, as they came. */
  url: string;
  query: Record<string, string>;
  headers: Record<string, string>;
  /** Parsed JSON, or the fields of a form. */
  body: Record<string, unknown>;
}

/** Gets a call before its handler does. It answers itself, or calls `proceed` to have the handler answer. */
type Interception = (proceed: () => Promise<Response>) => Response | Promise<Response>;

/**
 * Whether a request calls this operation, which is named by the end of its path. A method can stand before
 * it, and a part of the query behind it: "get_site", "PUT update_site",
 * "zivav_dropdown?categoryType=OCCUPATION".
 */
function isCallTo(operation: string, { method, url }: SentRequest): boolean {
  const [, wantedMethod = method, wantedPath, wantedQuery = ''] =
    /^(?:([A-Z]+) )?([^?]*)\??(.*)$/.exec(operation) ?? [];
  const [path = '', query = ''] = url.split('?');
  return method === wantedMethod && path.endsWith(`/${wantedPath}`) && query.includes(wantedQuery);
}

/** Records the requests to the back end, and lets a test answer or hold back the next one. */
export class Traffic {
  private readonly log: SentRequest[] = [];
  private readonly waiting: { operation: string; interception: Interception }[] = [];

  /** Errors of the back end itself: calls without a handler, and handlers that failed. */
  readonly faults: string[] = [];

  sent(operation: string): SentRequest[] {
    return this.log.filter((request) => isCallTo(operation, request));
  }

  interceptNext(operation: string, interception: Interception): void {
    this.waiting.push({ operation, interception });
  }

  async pass(request: SentRequest, proceed: () => Promise<Response>): Promise<Response> {
    this.log.push(request);
    const index = this.waiting.findIndex(({ operation }) => isCallTo(operation, request));
    const [next] = index < 0 ? [] : this.waiting.splice(index, 1);
    return next ? next.interception(proceed) : proceed();
  }
}
