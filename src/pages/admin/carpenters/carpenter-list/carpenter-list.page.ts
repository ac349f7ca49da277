import { Component, computed, inject, signal } from '@angular/core';
import { ListSearchComponent } from '@components/admin/site-list/list-search.component';
import { IconButtonComponent } from '@components/ui/icon/icon-button.component';
import { IconComponent } from '@components/ui/icon/icon.component';
import { PageHeaderComponent } from '@components/ui/page-header/page-header.component';
import { EmptyStateComponent } from '@components/ui/state/empty-state.component';
import { LoadFailedComponent } from '@components/ui/state/load-failed.component';
import { RefreshableComponent } from '@components/ui/state/refreshable.component';
import { CarpenterRoster } from '@services/admin/carpenters/carpenter-roster';
import { saysCount } from '@services/feedback/spoken';
import { followWrites } from '@services/navigation/follow-writes';
import { Navigation } from '@services/navigation/navigation';
import { onScreenEnter } from '@services/navigation/screen-hooks';
import type { CarpenterId, CarpenterRecord } from '@services/records/carpenters/carpenter';
import { CARPENTERS } from '@services/records/carpenters/carpenters';
import { Lookup } from '@services/requests/lookup';
import { rowsContaining } from '@services/values/sorting';

@Component({
  selector: 'page-managecarpenter',
  imports: [
    EmptyStateComponent,
    IconButtonComponent,
    IconComponent,
    ListSearchComponent,
    LoadFailedComponent,
    PageHeaderComponent,
    RefreshableComponent,
  ],
  templateUrl: './carpenter-list.page.html',
  styles: `
    .card {
      display: flex;
      align-items: center;
      overflow-wrap: anywhere;

      app-icon {
        --size: 36px;
        color: var(--accent);
      }

      strong {
        display: block;
        font-size: var(--text-large);
        font-weight: 600;
      }
    }
  `,
})
export class ManagecarpenterPage {
  private readonly roster = inject(CarpenterRoster);
  private readonly navigation = inject(Navigation);

  protected readonly carpenters = new Lookup<CarpenterRecord[]>();
  protected readonly search = {
    showSearchBarFlag: signal(false),
    searchVal: signal(''),
    searchNow: (text: string) => this.search.searchVal.set(text),
  };
  protected readonly carpenterList = computed(() => {
    const carpenters = this.carpenters.value();
    return carpenters && rowsContaining(carpenters, ['CARPENTER_NAME'], this.search.searchVal());
  });

  constructor() {
    saysCount(() => this.carpenterList()?.length);
    onScreenEnter(() => this.getCarpenters());
    followWrites(CARPENTERS, () => this.getCarpenters());
  }

  protected async getCarpenters(): Promise<void> {
    const look = { loader: 'Loading Carpenter...', failure: 'Carpenter list fetching failed !' };
    await this.carpenters.load(() => this.roster.getCarpenters(look));
  }

  protected showSearchBar(): void {
    this.search.showSearchBarFlag.update((isShown) => !isShown);
    this.search.searchVal.set('');
  }

  protected helpersOf({ HELPER_ASSIGNED }: CarpenterRecord): string {
    return HELPER_ASSIGNED.map(({ HELPER_NAME }) => HELPER_NAME).join() || 'NA';
  }

  protected addCarpenter(): void {
    void this.navigation.push('IdProofUploadPage', { stage: 'New', carpenterList: this.carpenterList() });
  }

  protected navigateToCarpenterDetail(carpenter_id: CarpenterId): void {
    void this.navigation.push('IdProofUploadPage', {
      stage: 'Edit',
      carpenter_id,
      carpenterList: this.carpenterList(),
    });
  }
}
