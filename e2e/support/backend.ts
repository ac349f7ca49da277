import { expect } from '@playwright/test';
import { no } from '../../backend/area.ts';
import { siteRow, type StoredSite } from '../../backend/areas/admin/sites/rows.ts';
import { seedSite, type SeedStep } from '../../backend/areas/admin/sites/seed.ts';
import { seedLead } from '../../backend/seed/leads.ts';
import type { startBackend } from '../../backend/server.ts';
import { findLead } from '../../backend/store/leads.ts';
import type { Store } from '../../backend/store/store.ts';
import type { User } from '../../backend/store/users.ts';
import type { SentRequest, Traffic } from '../../backend/traffic.ts';
import type { LeadInfo } from '../../src/services/records/leads/lead.ts';

/**
 * A test's own back end. Operations are named by the end of their path, with a method or a part of the query
 * where needed: "get_site", "PUT update_site", "zivav_dropdown?categoryType=OCCUPATION".
 */
export class Backend {
  readonly url: string;
  readonly store: Store;
  readonly traffic: Traffic;

  constructor({ url, store, traffic }: Awaited<ReturnType<typeof startBackend>>) {
    this.url = url;
    this.store = store;
    this.traffic = traffic;
  }

  /** Adds a lead at the top of its list: by default a new one of the designer at DL001. */
  addLead(fields: Partial<LeadInfo> = {}): LeadInfo {
    return { ...seedLead(this.store, fields) };
  }

  /** Adds a site with `seedSite`. Gives it as the lists of the administrator build pass it on in `param1`. */
  addSite(fields: Partial<StoredSite> = {}, steps: SeedStep[] = []) {
    return siteRow(seedSite(this.store, fields, steps));
  }

  /** The lead as it is stored now. */
  lead(siteId: string): LeadInfo | undefined {
    return findLead(this.store, siteId);
  }

  user(designation: string): User {
    const user = this.store.users.find(({ DESIGNATION }) => DESIGNATION === designation);
    if (!user) throw new Error(`No user is a ${designation}`);
    return user;
  }

  sent(operation: string): SentRequest[] {
    return this.traffic.sent(operation);
  }

  /** The latest call of an operation. Waits until there have been at least so many. */
  async lastSent(operation: string, atLeast = 1): Promise<SentRequest> {
    await expect
      .poll(() => this.sent(operation).length, `calls to ${operation}`)
      .toBeGreaterThanOrEqual(atLeast);
    return this.sent(operation).at(-1)!;
  }

  answerNext(operation: string, reply: unknown, status = 200): void {
    this.traffic.interceptNext(operation, () => Response.json(reply, { status }));
  }

  /** The next call is refused, with status 200. */
  refuseNext(operation: string, reason: string): void {
    this.answerNext(operation, no(reason));
  }

  /** The next call fails with an error status. */
  failNext(operation: string, reason = 'Something went wrong', status = 400): void {
    this.answerNext(operation, no(reason), status);
  }

  /** The next call hangs until the returned function is called. */
  holdNext(operation: string): () => void {
    const { promise, resolve } = Promise.withResolvers<void>();
    this.traffic.interceptNext(operation, (proceed) => promise.then(proceed));
    return resolve;
  }
}
