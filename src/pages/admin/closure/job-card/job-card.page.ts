import { Component, inject, input, type OnInit, signal } from '@angular/core';
import { form, FormField } from '@angular/forms/signals';
import { ChoiceComponent } from '@components/ui/form/choice.component';
import { DateFieldComponent } from '@components/ui/form/date-field.component';
import { FieldComponent } from '@components/ui/form/field.component';
import { FormPageComponent } from '@components/ui/form/form-page.component';
import { LoadFailedComponent } from '@components/ui/state/load-failed.component';
import { earliestWorkDay } from '@services/admin/installation/site-work';
import { GETTING_SITE_WORK, SiteWorkRecords } from '@services/admin/installation/site-work-records';
import { ErrorPanel } from '@services/admin/requests/error-panel';
import { olderSubmitter } from '@services/admin/requests/older-submitter';
import { recordThenStep } from '@services/admin/requests/record-then-step';
import type { SiteRecord } from '@services/admin/sites/site-record';
import { askBeforeLeaving } from '@services/navigation/leave-question';
import { screenCloser } from '@services/navigation/screen-hooks';
import type { SiteWorkItem } from '@services/records/installation/site-work';
import { Lookup } from '@services/requests/lookup';
import { LoginApiProvider } from '@services/requests/older/login-api.provider';
import { AdminUser } from '@services/session/admin-user';
import { backEndDate, daysAgo, slashedDate, today } from '@services/values/dates';
import { hasSameContent } from '@services/values/merge';
import {
  type DateName,
  DATES,
  EMPTY_CARD,
  jobCardChecks,
  jobCardRecord,
  jobCardStep,
  withWorkDates,
} from './job-card';

@Component({
  selector: 'page-installation-job-card-form',
  imports: [
    ChoiceComponent,
    DateFieldComponent,
    FieldComponent,
    FormField,
    FormPageComponent,
    LoadFailedComponent,
  ],
  templateUrl: './job-card.page.html',
})
export class InstallationJobCardFormPage implements OnInit {
  readonly param1 = input.required<SiteRecord>();
  /** The caller's name, which makes no difference here. */
  readonly param2 = input<string>();

  private readonly api = inject(LoginApiProvider);
  private readonly user = inject(AdminUser);
  private readonly works = inject(SiteWorkRecords);
  private readonly errorPanel = inject(ErrorPanel);
  private readonly submit = olderSubmitter();
  private readonly recordThenStep = recordThenStep();
  private readonly close = screenCloser();

  protected readonly work = new Lookup<SiteWorkItem[]>();
  protected readonly card = signal(EMPTY_CARD);
  protected readonly form = form(this.card);
  protected readonly counterTops = ['Client', 'Dealer', 'Zivav'];
  protected readonly dates = DATES;
  protected readonly minDate = earliestWorkDay;
  protected readonly lastSevenDayDate = () => daysAgo(7);
  protected readonly currentDate = today;
  protected readonly backEndDate = backEndDate;

  constructor() {
    const start = () => withWorkDates(EMPTY_CARD, this.work.value() ?? []);
    askBeforeLeaving(() => !hasSameContent(this.card(), start()));
  }

  ngOnInit(): void {
    const read = async () => {
      const done = await this.works.getSiteWorkDetails(this.param1(), GETTING_SITE_WORK);
      this.card.update((card) => withWorkDates(card, done));
      return done;
    };
    void this.work.load(read, (failure) => this.errorPanel.show(failure));
  }

  protected selectDate(name: DateName, day: string): void {
    this.card.update((card) => ({ ...card, [name]: slashedDate(day) }));
  }

  protected submitinstallationjobcardForm(): void {
    const site = this.param1();
    void this.submit({
      checks: jobCardChecks(this.card()),
      ...this.recordThenStep({
        operation: this.api.CreateIJCForm,
        record: jobCardRecord(site, this.card(), this.user.stored()),
        options: { limit: 0 },
        site,
        step: jobCardStep,
      }),
      done: () => this.close(),
    });
  }
}
