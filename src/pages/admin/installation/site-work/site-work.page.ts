import { Component, computed, inject, input } from '@angular/core';
import { IconButtonComponent } from '@components/ui/icon/icon-button.component';
import { PageHeaderComponent } from '@components/ui/page-header/page-header.component';
import { LoadFailedComponent } from '@components/ui/state/load-failed.component';
import { IonContent } from '@ionic/angular/ion-content';
import type { WorkRow } from '@services/admin/installation/site-work';
import { GETTING_SITE_WORK, SiteWorkRecords } from '@services/admin/installation/site-work-records';
import { ErrorPanel } from '@services/admin/requests/error-panel';
import { wasTurnedDown } from '@services/admin/requests/older-request';
import type { SiteRecord } from '@services/admin/sites/site-record';
import { followWrites } from '@services/navigation/follow-writes';
import { Navigation } from '@services/navigation/navigation';
import { onScreenEnter } from '@services/navigation/screen-hooks';
import { Lookup } from '@services/requests/lookup';
import { shownDay } from '@services/values/dates';

@Component({
  selector: 'page-siteworkdetail',
  imports: [IconButtonComponent, IonContent, LoadFailedComponent, PageHeaderComponent],
  templateUrl: './site-work.page.html',
  styles: `
    dd .link {
      justify-content: end;
      min-width: var(--touch);
      margin-block: calc(-1 * var(--space-1));
    }
  `,
})
export class SiteworkdetailPage {
  readonly param1 = input.required<SiteRecord>();
  /** The caller's name, which makes no difference here. */
  readonly param2 = input<string>();

  private readonly works = inject(SiteWorkRecords);
  private readonly errorPanel = inject(ErrorPanel);
  private readonly navigation = inject(Navigation);

  protected readonly work = new Lookup<WorkRow[]>();
  protected readonly workDetailsDone = computed(() => this.work.value()?.filter((row) => row.isDone) ?? []);
  protected readonly workDetailsPending = computed(
    () => this.work.value()?.filter((row) => !row.isDone) ?? [],
  );
  protected readonly shownDay = shownDay;

  constructor() {
    onScreenEnter(() => this.getNow());
    followWrites(this.param1, () => this.getNow());
  }

  protected openSitePopup(): void {
    void this.navigation.push('SiteWorkEntryPage', {
      param1: this.param1(),
      param2: this.workDetailsPending(),
      param3: 'SiteworkdetailPage',
    });
  }

  private getNow(): Promise<unknown> {
    return this.work.load(
      () => this.works.workOf(this.param1(), GETTING_SITE_WORK),
      (failure) => wasTurnedDown(failure) && this.errorPanel.show(failure),
    );
  }
}
