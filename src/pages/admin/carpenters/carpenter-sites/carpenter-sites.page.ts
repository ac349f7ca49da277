import { Component, inject } from '@angular/core';
import { ListSearchComponent } from '@components/admin/site-list/list-search.component';
import { ListToolsComponent } from '@components/admin/site-list/list-tools.component';
import { SiteSelection } from '@components/admin/site-list/site-selection';
import { MANY_ROWS } from '@components/leads/lead-list/row-block';
import { FactComponent } from '@components/ui/cards/fact.component';
import { IconButtonComponent } from '@components/ui/icon/icon-button.component';
import { PageHeaderComponent } from '@components/ui/page-header/page-header.component';
import { EmptyStateComponent } from '@components/ui/state/empty-state.component';
import { LoadFailedComponent } from '@components/ui/state/load-failed.component';
import { RefreshableComponent } from '@components/ui/state/refreshable.component';
import { PlannedVisits } from '@services/admin/planner/planned-visits';
import { ErrorPanel } from '@services/admin/requests/error-panel';
import type { SiteRecord } from '@services/admin/sites/site-record';
import { AppEvents } from '@services/events/app-events';
import { Dialogs } from '@services/feedback/dialogs';
import { onBack } from '@services/navigation/back-button';
import { Navigation } from '@services/navigation/navigation';
import { onScreenEnter, screenReplacer } from '@services/navigation/screen-hooks';
import { PopoverService } from '@services/openers/popover.service';
import { Lookup } from '@services/requests/lookup';
import { textOf } from '@services/values/held';

const NO_CARPENTER = 'No Carpenter has been assigned for this site, so cannot share the details.';

/** The sites in dispatch or installation, whose details can be sent to a phone number. */
@Component({
  selector: 'page-carpenter-sites',
  imports: [
    EmptyStateComponent,
    FactComponent,
    IconButtonComponent,
    ListSearchComponent,
    ListToolsComponent,
    LoadFailedComponent,
    MANY_ROWS,
    PageHeaderComponent,
    RefreshableComponent,
  ],
  templateUrl: './carpenter-sites.page.html',
  styles: `
    .card {
      padding-block: var(--space-3);
      overflow-wrap: anywhere;
    }

    h2 span {
      font-size: var(--text-normal);
      font-weight: 400;
    }

    dl {
      display: grid;
      grid-template-columns: repeat(3, minmax(0, 1fr));
      gap: var(--space-3);
    }
  `,
})
export class CarpenterSitesPage {
  private readonly planned = inject(PlannedVisits);
  private readonly errorPanel = inject(ErrorPanel);
  private readonly dialogs = inject(Dialogs);
  private readonly popovers = inject(PopoverService);
  private readonly events = inject(AppEvents);
  private readonly openAnew = screenReplacer();

  protected readonly textOf = textOf;
  protected readonly sites = new Lookup<SiteRecord[]>();
  protected readonly list = new SiteSelection();

  constructor() {
    const navigation = inject(Navigation);
    onBack(() => navigation.openAnew('MainCarpenterPage'));
    onScreenEnter(() => this.load());
  }

  protected async load(): Promise<void> {
    this.events.refreshMenuCounter();
    const sites = await this.sites.load(
      () => this.planned.getSiteForVisits('DISPATCH,INSTALLATION', { loader: 'Getting Leads...', limit: 0 }),
      (failure) => this.errorPanel.show(failure),
    );
    if (sites) this.list.take(sites);
  }

  protected async openShareOptions(siteArray: SiteRecord): Promise<void> {
    if (!textOf(siteArray.CARPENTER_NAME)) return this.dialogs.failureAlert(NO_CARPENTER);
    const look = { kind: 'modal', label: 'Share Details', cssClass: 'centred' } as const;
    const isShared = await this.popovers.present('ShareCarpenterPage', { siteArray }, look);
    if (isShared) await this.openAnew('CarpentervisitplannerPage');
  }
}
