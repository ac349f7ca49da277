import { Component, computed, input, output } from '@angular/core';
import type { SiteRecord } from '@services/admin/sites/site-record';
import { MANY_ROWS } from '../../leads/lead-list/row-block';
import { EmptyStateComponent } from '../../ui/state/empty-state.component';
import type { CardLook, Tone } from './card-look';
import { SiteCardComponent } from './site-card.component';

/** A grid of site cards, even thousands of them. Each output names the site whose card was tapped. */
@Component({
  selector: 'app-site-cards',
  imports: [EmptyStateComponent, MANY_ROWS, SiteCardComponent],
  styles: '.card-grid { grid-template-columns: repeat(auto-fill, minmax(min(310px, 100%), 1fr)); }',
  template: `
    @if (cards().length) {
      <div class="card-grid">
        @for (block of cards() | blocks; track $index) {
          <div #shown="rowBlock" [appRowBlock]="block">
            @for (card of shown.rows(); track card.site.SITE_ID) {
              <app-site-card
                [site]="card.site"
                [tone]="card.tone"
                [look]="look()"
                (opened)="opened.emit(card.site)"
                (queries)="queries.emit(card)"
                (more)="more.emit({ site: card.site, tap: $event })"
              />
            }
          </div>
        }
      </div>
    } @else {
      <app-empty-state [text]="emptyText() ?? 'No Data Found'" />
    }
  `,
})
export class SiteCardsComponent {
  readonly sites = input.required<readonly SiteRecord[]>();
  readonly look = input.required<CardLook>();
  /** The colour of a site's card. A site without one gets no card. */
  readonly toneOf = input.required<(site: SiteRecord) => Tone | undefined>();
  readonly emptyText = input<string>();
  readonly opened = output<SiteRecord>();
  readonly queries = output<{ site: SiteRecord; tone: Tone }>();
  readonly more = output<{ site: SiteRecord; tap: Event }>();

  protected readonly cards = computed(() =>
    this.sites().flatMap((site) => {
      const tone = this.toneOf()(site);
      return tone ? [{ site, tone }] : [];
    }),
  );
}
