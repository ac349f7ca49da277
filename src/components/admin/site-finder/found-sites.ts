import { inject, signal } from '@angular/core';
import { olderRequest } from '@services/admin/requests/older-request';
import { siteQuery, siteSearch } from '@services/admin/sites/site-query';
import { site } from '@services/admin/sites/site-reader';
import { Dialogs } from '@services/feedback/dialogs';
import { followWrites } from '@services/navigation/follow-writes';
import { onScreenEnter } from '@services/navigation/screen-hooks';
import { rowsOf } from '@services/requests/answers';
import type { OlderOperation } from '@services/requests/older/operations';
import { GetCreatedLeadsProvider } from '@services/requests/older/small-providers';
import { LEADS } from '@services/writes/changes';
import { SiteSelection } from '../site-list/site-selection';
import type { SiteSearch } from './search-categories';

const FAILED = 'Site fetching failed !';

interface Load {
  operation: OlderOperation;
  body: object;
  loader: string;
  /** What the user has searched for. A search hides the cards until it has found some sites. */
  wanted?: string;
  /** What "Try again" does. Without it, the same request is sent again. */
  again?: () => unknown;
}

/** The sites that the service has found for one of the "My Sites" screens. Only the latest search counts. */
export class FoundSites {
  private readonly request = olderRequest();
  private readonly lookups = inject(GetCreatedLeadsProvider);
  private readonly dialogs = inject(Dialogs);
  private loads = 0;
  private latest?: Load;

  readonly list = new SiteSelection(['Name', 'Stage', 'Date']);
  readonly ShowSearchSites = signal(false);
  /** Repeats the last load. Only there if that has failed. */
  readonly retry = signal<(() => unknown) | undefined>(undefined);

  constructor() {
    const readAgain = () => this.latest && this.readAgain(this.latest);
    followWrites(LEADS, readAgain);
    onScreenEnter(readAgain);
  }

  hide(): void {
    this.loads++;
    this.latest = undefined;
    this.ShowSearchSites.set(false);
    this.retry.set(undefined);
  }

  search(dealers: string, { category, text, again }: SiteSearch): Promise<void> {
    return this.load({
      operation: this.lookups.searchSiteNow,
      body: siteSearch(dealers, category.member, text),
      loader: 'Searching Leads...',
      wanted: `${category.VALUE}- ${text}`,
      again,
    });
  }

  /** The sites with a visit or a follow-up on a day, "YYYY-MM-DD". */
  onDay(dealer: string, day: string): Promise<void> {
    return this.load({
      operation: this.lookups.getSitesByDateFilter,
      body: siteQuery.onDay(dealer, day.replaceAll('-', '')),
      loader: 'Getting Leads...',
      wanted: 'selected date',
    });
  }

  all(dealer: string): Promise<void> {
    return this.load({
      operation: this.lookups.getSiteNow,
      body: siteQuery.all(dealer),
      loader: 'Getting Leads...',
    });
  }

  private async load(what: Load): Promise<void> {
    const { operation, body, loader, wanted } = what;
    if (wanted) this.hide();
    this.retry.set(undefined);
    const load = ++this.loads;
    this.latest = what;
    const look = { loader, limit: 20_000, failure: FAILED };
    const sites = await this.request(operation, body, look).then(rowsOf(site), () => undefined);
    if (load !== this.loads) return;
    if (!sites) return this.retry.set(what.again ?? (() => this.load(what)));

    this.list.take(sites);
    if (sites.length) this.ShowSearchSites.set(true);
    else if (wanted)
      void this.dialogs.notice(FAILED, `No site data found for ${wanted}. Please try with some other value.`);
  }

  /** Reads the same sites again after a change. If that fails, the cards stay, without an alert. */
  private async readAgain({ operation, body }: Load): Promise<void> {
    const load = this.loads;
    const sites = await this.request(operation, body).then(rowsOf(site), () => undefined);
    if (sites && load === this.loads) this.list.take(sites);
  }
}
