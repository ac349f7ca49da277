import { Component, computed, inject, input, signal } from '@angular/core';
import { DateFieldComponent } from '@components/ui/form/date-field.component';
import { FieldComponent } from '@components/ui/form/field.component';
import { FormPageComponent } from '@components/ui/form/form-page.component';
import { LockableDirective } from '@components/ui/form/lockable.directive';
import { earliestWorkDay } from '@services/admin/installation/site-work';
import { SiteWorkRecords } from '@services/admin/installation/site-work-records';
import { SiteSms } from '@services/admin/notifications/site-sms';
import { olderSubmitter } from '@services/admin/requests/older-submitter';
import type { SiteRecord } from '@services/admin/sites/site-record';
import { followWrites } from '@services/navigation/follow-writes';
import { askBeforeLeaving } from '@services/navigation/leave-question';
import { screenCloser } from '@services/navigation/screen-hooks';
import { MATERIAL_CHECK, type SiteWorkItem } from '@services/records/installation/site-work';
import { slashedDate, today } from '@services/values/dates';
import { withTick } from '@services/values/ticks';

@Component({
  selector: 'page-site-work-entry',
  imports: [DateFieldComponent, FieldComponent, FormPageComponent, LockableDirective],
  templateUrl: './site-work-entry.page.html',
})
export class SiteWorkEntryPage {
  readonly param1 = input.required<SiteRecord>();
  /** The pending works. */
  readonly param2 = input<SiteWorkItem[]>();
  /** The caller's name, which makes no difference here. */
  readonly param3 = input<string>();

  private readonly works = inject(SiteWorkRecords);
  private readonly sms = inject(SiteSms);
  private readonly submit = olderSubmitter();
  private readonly close = screenCloser();
  /** The ticked works, in the order in which they were ticked. */
  private readonly ticked = signal<SiteWorkItem[]>([]);
  private readonly recorded = signal<SiteWorkItem[]>([]);
  private readonly selectedSiteWork = computed(() => this.ticked().filter((work) => !this.isRecorded(work)));

  protected readonly date = signal('');
  protected readonly minDate = earliestWorkDay;
  protected readonly currentDate = today;

  constructor() {
    askBeforeLeaving(() => !!this.selectedSiteWork().length || !!this.date());
    followWrites(this.param1, () =>
      this.works.getSiteWorkDetails(this.param1(), {}).then(
        (done) => this.recorded.set(done),
        () => undefined,
      ),
    );
  }

  /** Whether a colleague has recorded this work since the screen was opened. */
  protected isRecorded({ WORK_DONE }: SiteWorkItem): boolean {
    return this.recorded().some((done) => done.WORK_DONE === WORK_DONE);
  }

  protected selectSiteWork(work: SiteWorkItem, isTicked: boolean): void {
    this.ticked.update((works) => withTick(works, work, isTicked));
  }

  protected navigateToSiteWorkDetail(): void {
    const site = this.param1();
    const works = this.selectedSiteWork();
    const workDate = slashedDate(this.date());
    void this.submit({
      checks: [
        [works.length > 0, 'Select atleast one reason of visit..!!'],
        [!!workDate, 'Visit Date is mandatory'],
      ],
      send: () => this.works.saveSiteWork(site, works, workDate),
      done: () => {
        // The installation starts with the check of the material, so the people concerned get an SMS.
        if (works.some(({ WORK_DONE }) => WORK_DONE === MATERIAL_CHECK))
          void this.sms.sendSms(site, { ACTION: 'INSTALLATION', start: workDate });
        return this.close();
      },
    });
  }
}
