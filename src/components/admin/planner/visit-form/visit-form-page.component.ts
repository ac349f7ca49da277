import { Component, computed, input, output } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import type { SiteRecord } from '@services/admin/sites/site-record';
import { shownDay } from '@services/values/dates';
import { textOf } from '@services/values/held';
import { MANY_ROWS } from '../../../leads/lead-list/row-block';
import { SearchBoxComponent } from '../../../ui/form/search-box.component';
import { PageHeaderComponent } from '../../../ui/page-header/page-header.component';
import { EmptyStateComponent } from '../../../ui/state/empty-state.component';
import { LoadFailedComponent } from '../../../ui/state/load-failed.component';
import { VisitCardComponent } from '../visit-card.component';
import type { CardLine } from '../visit-lines';
import type { VisitSites } from './visit-sites';

const SITE_LINES: CardLine<SiteRecord>[] = [
  ['Current Stage', (site) => textOf(site.CURRENT_STAGE)],
  ['Work Started', (site) => shownDay(textOf(site.VISIT_DATE))],
];

/** The screen of a visit form: first a search for the site, and then its content, the form for that site. */
@Component({
  selector: 'app-visit-form-page',
  imports: [
    EmptyStateComponent,
    IonContent,
    LoadFailedComponent,
    MANY_ROWS,
    PageHeaderComponent,
    SearchBoxComponent,
    VisitCardComponent,
  ],
  templateUrl: './visit-form-page.component.html',
  styleUrl: './visit-form-page.component.css',
})
export class VisitFormPageComponent {
  readonly heading = input.required<string>();
  readonly finder = input.required<VisitSites>();
  /** Further lines of a site's card. */
  readonly siteLines = input<readonly CardLine<SiteRecord>[]>([]);
  /** Whether the visit is stored, so that its site can't be changed any more. */
  readonly locked = input(false);
  readonly submitted = output();

  protected readonly lines = computed(() => [...SITE_LINES, ...this.siteLines()]);
  protected readonly chosen = computed(() => {
    const { showForm, site, siteId } = this.finder();
    return showForm() ? [textOf(site()?.CUSTOMER_NAME), siteId()].filter(Boolean).join(' · ') : undefined;
  });

  /** Hides the form when the user goes back to the search box. The box's own button only clears the text. */
  protected searchNow({ target }: Event): void {
    if (target instanceof HTMLInputElement) this.finder().showForm.set(false);
  }
}
