import { Component, computed, inject, input, signal } from '@angular/core';
import { DateFieldComponent } from '@components/ui/form/date-field.component';
import { FieldComponent } from '@components/ui/form/field.component';
import { FormPageComponent } from '@components/ui/form/form-page.component';
import { NeedsDirective } from '@components/ui/form/needs.directive';
import { IconComponent } from '@components/ui/icon/icon.component';
import { DayPipe } from '@components/ui/values/value-pipes';
import { Loader } from '@services/feedback/loader';
import { followWrites } from '@services/navigation/follow-writes';
import { askBeforeLeaving } from '@services/navigation/leave-question';
import { onScreenEnter, screenCloser } from '@services/navigation/screen-hooks';
import {
  canFill,
  forerunnerOf,
  INSTALLATION_STAGES,
  lastOpenPosition,
  type SiteWork,
  type SiteWorkItem,
} from '@services/records/installation/site-work';
import { SiteWorks } from '@services/records/installation/site-works';
import type { LeadInfo } from '@services/records/leads/lead';
import { isLost } from '@services/records/leads/lead-changes';
import { Leads } from '@services/records/leads/leads';
import { Lookup } from '@services/requests/lookup';
import { DESIGNERS } from '@services/session/designations';
import { UserService } from '@services/session/user.service';
import { previousTwoDay, today } from '@services/values/dates';
import { submitter } from '@services/writes/submitter';

/** The installation work at a site: what is done, and the days on which the next items were. */
@Component({
  selector: 'page-site-work-details',
  imports: [DateFieldComponent, DayPipe, FieldComponent, FormPageComponent, IconComponent, NeedsDirective],
  templateUrl: './site-work-details.page.html',
  styles: '.side-by-side { align-items: start; }',
})
export class SiteWorkDetailsPage {
  readonly leadId = input.required<string>();
  readonly dealerCode = input.required<string>();

  private readonly leads = inject(Leads);
  private readonly siteWorks = inject(SiteWorks);
  private readonly user = inject(UserService);
  private readonly submit = submitter();
  private readonly back = screenCloser();
  /**
   * The picked days, by the name of their work item. A cleared day stays as an empty text, so that the next
   * item can still be filled in.
   */
  private readonly days = signal<Partial<Record<string, string>>>({});

  protected readonly site = new Lookup<SiteWork & { lead: LeadInfo }>();
  protected readonly hasMovedOn = computed(() => {
    const lead = this.site.shown()?.lead;
    return !!lead && (isLost(lead) || !INSTALLATION_STAGES.some((stage) => stage === lead.CURRENT_STAGE));
  });
  protected readonly mayEdit = computed(
    () => !this.user.ISDNO() && !this.user.isOneOf(DESIGNERS) && !this.hasMovedOn(),
  );
  protected readonly earliest = previousTwoDay;
  protected readonly latest = today;

  protected readonly workDetailsPending = computed(() => {
    const { lead, pending = [] } = this.site.shown() ?? {};
    const last = lastOpenPosition(lead?.INSTALLATION_PHASE, lead?.PROJECT_TYPE ?? '');
    return pending.map((item) => ({
      ...item,
      WORK_DATE: this.days()[item.WORK_DONE] ?? '',
      isDisabled: item.POSITION_OF_WORK > last,
      after: forerunnerOf(item, pending)?.WORK_DONE,
      canFill: canFill(item, pending, (other) => other.WORK_DONE in this.days()),
    }));
  });
  protected readonly dated = computed(() => this.workDetailsPending().filter((item) => item.WORK_DATE));

  constructor() {
    askBeforeLeaving(() => this.mayEdit() && this.dated().length > 0);
    const loader = inject(Loader);
    onScreenEnter(() => loader.during(this.site.renew(() => this.read())));
    followWrites(this.leadId, () => this.site.retry());
  }

  protected changeDate({ WORK_DONE }: SiteWorkItem, day: string): void {
    this.days.update((days) => ({ ...days, [WORK_DONE]: day }));
  }

  protected onSubmit(): void {
    const lead = this.site.shown()?.lead;
    if (!lead || !this.dated().length) return;
    void this.submit({
      send: () => this.siteWorks.save(lead, this.dated()),
      success: 'Site work details captured successfully.',
      done: this.back,
    });
  }

  private async read(): Promise<SiteWork & { lead: LeadInfo }> {
    const lead = await this.leads.requireLead(this.leadId(), this.dealerCode());
    return { lead, ...(await this.siteWorks.workOf(lead)) };
  }
}
