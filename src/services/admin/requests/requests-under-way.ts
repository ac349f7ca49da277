import { Injectable } from '@angular/core';
import type { OlderStoring } from '../../requests/older/operations';

const siteOf = (body: unknown) => Number((body as { SITE_ID?: unknown } | null)?.SITE_ID);

/** The requests that have not ended yet. They outlive the screens that sent them. */
@Injectable({ providedIn: 'root' })
export class RequestsUnderWay {
  private readonly open = new Set<{ operation: OlderStoring; site: number; reply: Promise<unknown> }>();

  enter(operation: OlderStoring, body: unknown, reply: Promise<unknown>): Promise<unknown> {
    const request = { operation, site: siteOf(body), reply };
    this.open.add(request);
    return reply.finally(() => this.open.delete(request));
  }

  /** Waits for the requests of these operations, except those for another site than the query's. */
  async ended(operations: readonly OlderStoring[], query: unknown): Promise<void> {
    const asked = siteOf(query);
    const awaited = [...this.open].filter(
      ({ operation, site }) => operations.includes(operation) && (!asked || !site || site === asked),
    );
    await Promise.allSettled(awaited.map(({ reply }) => reply));
  }
}
