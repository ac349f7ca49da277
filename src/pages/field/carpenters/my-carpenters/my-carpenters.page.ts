import { Component, computed, inject, linkedSignal, signal } from '@angular/core';
import { SortDirective } from '@components/leads/lead-list/sort.directive';
import { SearchBoxComponent } from '@components/ui/form/search-box.component';
import { IconButtonComponent } from '@components/ui/icon/icon-button.component';
import { IconComponent } from '@components/ui/icon/icon.component';
import { PageHeaderComponent } from '@components/ui/page-header/page-header.component';
import { EmptyStateComponent } from '@components/ui/state/empty-state.component';
import { LoadFailedComponent } from '@components/ui/state/load-failed.component';
import { ToldLookup } from '@components/ui/state/told-lookup';
import { IonContent } from '@ionic/angular/ion-content';
import { OutsideApps } from '@services/device/outside-apps';
import { isPlatformNative } from '@services/device/platform';
import { Loader } from '@services/feedback/loader';
import { saysCount } from '@services/feedback/spoken';
import { followWrites } from '@services/navigation/follow-writes';
import { Navigation } from '@services/navigation/navigation';
import { onScreenEnter } from '@services/navigation/screen-hooks';
import type { CarpenterId, CarpenterRecord } from '@services/records/carpenters/carpenter';
import { CARPENTERS, Carpenters } from '@services/records/carpenters/carpenters';
import { UserService } from '@services/session/user.service';
import { hasSameContent } from '@services/values/merge';

type CarpenterRow = CarpenterRecord & { HELPER: string };

const COLUMNS = [
  { key: 'CARPENTER_NAME', label: 'Carpenter Name' },
  { key: 'HELPER', label: 'Helper' },
] as const;

function rowOf(carpenter: CarpenterRecord): CarpenterRow {
  return { ...carpenter, HELPER: carpenter.HELPER_ASSIGNED.map((one) => one.HELPER_NAME).join(',') || 'NA' };
}

/** The carpenters whom the user has registered. */
@Component({
  selector: 'page-my-carpenters',
  imports: [
    EmptyStateComponent,
    IconButtonComponent,
    IconComponent,
    IonContent,
    LoadFailedComponent,
    PageHeaderComponent,
    SearchBoxComponent,
    SortDirective,
  ],
  templateUrl: './my-carpenters.page.html',
  styleUrl: './my-carpenters.page.css',
})
export class MyCarpentersPage {
  private readonly carpenters = inject(Carpenters);
  private readonly loader = inject(Loader);
  private readonly navigation = inject(Navigation);
  private readonly user = inject(UserService);

  protected readonly COLUMNS = COLUMNS;
  protected readonly isPlatformNative = isPlatformNative;
  protected readonly outsideApps = inject(OutsideApps);
  protected readonly lookup = new ToldLookup<CarpenterRecord[]>();
  private readonly stored = computed(() => this.lookup.shown() ?? [], { equal: hasSameContent });
  /** All carpenters, in the order in which they came or were last sorted. */
  protected readonly rows = linkedSignal(() => this.stored().map(rowOf));
  protected readonly searchText = signal('');
  protected readonly carpenterList = computed(() => {
    const contains = (value: string) => value.toLowerCase().includes(this.searchText().toLowerCase());
    return this.rows().filter((row) => [row.CARPENTER_NAME, row.CARPENTER_MOBILE, row.HELPER].some(contains));
  });

  constructor() {
    saysCount(() => this.carpenterList().length);
    followWrites(CARPENTERS, () => this.lookup.retry());
    onScreenEnter(() => this.getCarpenterList());
  }

  protected async getCarpenterList(): Promise<void> {
    const read = () => this.carpenters.select({ CREATED_BY: this.user.USERNAME() });
    await this.loader.during(this.lookup.renew(read));
  }

  protected moveToCreate(): void {
    void this.navigation.push('CreateCarpenterPage');
  }

  protected moveToEdit(param: CarpenterId): void {
    void this.navigation.push('CarpenterViewPage', { param });
  }
}
