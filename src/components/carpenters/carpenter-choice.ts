import { inject, signal } from '@angular/core';
import { Loader } from '@services/feedback/loader';
import { Toasts } from '@services/feedback/toasts';
import type { CarpenterId, CarpenterRecord } from '@services/records/carpenters/carpenter';
import { Carpenters, hasId } from '@services/records/carpenters/carpenters';
import { Lookup } from '@services/requests/lookup';

/**
 * The carpenters that a planner shows: at first all that are on offer for the lead. One search narrows them
 * down, the other adds carpenters that the service finds.
 */
export class CarpenterChoice {
  private readonly carpenters = inject(Carpenters);
  private readonly loader = inject(Loader);
  private readonly toasts = inject(Toasts);
  private loaded: CarpenterRecord[] = [];
  /** The carpenters that were shown before one was picked. */
  private unpicked?: CarpenterRecord[];

  readonly lookup = new Lookup<CarpenterRecord[]>();
  readonly showCarpenter = signal<CarpenterRecord[]>([]);
  readonly searchText = signal('');

  async load(SITE_ID: string, first?: CarpenterId, failed?: (failure: unknown) => unknown): Promise<void> {
    const rows = await this.loader.during(
      this.lookup.load(() => this.carpenters.select({ SITE_ID }), failed),
    );
    if (!rows) return;
    this.loaded = rows.toSorted((a, b) => Number(hasId(b, first)) - Number(hasId(a, first)));
    this.filter('');
  }

  /** The carpenter's record as it was last read, with his newest bookings. */
  latest(carpenter: CarpenterRecord): CarpenterRecord {
    return (
      [...this.showCarpenter(), ...this.loaded].find((row) => hasId(row, carpenter.CARPENTER_ID)) ?? carpenter
    );
  }

  /** Reads the carpenters' bookings again, without changing which carpenters are shown. */
  async renew(SITE_ID: string): Promise<void> {
    const rows = await this.carpenters.select({ SITE_ID }).catch(() => []);
    const renewed = (row: CarpenterRecord) => rows.find((other) => hasId(other, row.CARPENTER_ID)) ?? row;
    this.loaded = this.loaded.map(renewed);
    this.unpicked = this.unpicked?.map(renewed);
    this.showCarpenter.update((shown) => shown.map(renewed));
  }

  get isPicked(): boolean {
    return !!this.unpicked;
  }

  /** Shows only this carpenter, until `unpick` brings the others back. */
  pick(carpenter: CarpenterRecord): void {
    this.unpicked ??= this.showCarpenter();
    this.showCarpenter.set([carpenter]);
  }

  unpick(): void {
    if (this.unpicked) this.showCarpenter.set(this.unpicked);
    this.unpicked = undefined;
  }

  /** Narrows down the carpenters that are shown. An empty text brings all of them back. */
  filter(text: string): void {
    this.unpicked = undefined;
    this.searchText.set(text);
    const contains = (value: string) => value.toLowerCase().includes(text.toLowerCase());
    this.showCarpenter.update((shown) =>
      text
        ? shown.filter((row) => contains(row.CARPENTER_NAME) || contains(row.CARPENTER_MOBILE))
        : this.loaded,
    );
  }

  /** Puts the carpenters that the service finds on top. Resolves with false if the search failed. */
  async search(): Promise<boolean> {
    try {
      const found = await this.loader.during(this.carpenters.search(this.searchText().trim()));
      if (!found.length) this.toasts.showToast('No such carpenter found!');
      this.unpicked = undefined;
      const shown = this.showCarpenter().length ? this.showCarpenter() : this.loaded;
      const added = found.filter((row) => !shown.some((other) => hasId(other, row.CARPENTER_ID)));
      this.showCarpenter.set([...added.reverse(), ...shown]);
      return true;
    } catch (failure) {
      this.toasts.showFailure(failure);
      return false;
    }
  }
}
