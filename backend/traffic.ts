export interface SentRequest {
  method: string;
  /** The path and the query, as they came. */
  url: string;
  query: Record<string, string>;
  headers: Record<string, string>;
  /** Parsed JSON, or the fields of a form. */
  body: Record<string, unknown>;
}

/** Stands between a call and its handler: answers in its place, or waits and lets it through. */
type Interception = (proceed: () => Promise<Response>) => Response | Promise<Response>;

/**
 * Names an operation by the end of its path, with a method before it and a part of the query behind it where
 * needed: "get_site", "PUT update_site", "zivav_dropdown?categoryType=OCCUPATION".
 */
function isCallTo(operation: string, { method, url }: SentRequest): boolean {
  const [, wantedMethod = method, wantedPath, wantedQuery = ''] =
    /^(?:([A-Z]+) )?([^?]*)\??(.*)$/.exec(operation) ?? [];
  const [path = '', query = ''] = url.split('?');
  return method === wantedMethod && path.endsWith(`/${wantedPath}`) && query.includes(wantedQuery);
}

/** What the back end was sent, and what it is to do wrong next. */
export class Traffic {
  private readonly log: SentRequest[] = [];
  private readonly waiting: { operation: string; interception: Interception }[] = [];

  /** Calls that no handler knew, and handlers that broke. */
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
