import { Component, computed, inject, input, linkedSignal, signal } from '@angular/core';
import { disabled, form, FormField, required } from '@angular/forms/signals';
import { Toasts } from '@services/feedback/toasts';
import type { LeadInfo } from '@services/records/leads/lead';
import { Leads } from '@services/records/leads/leads';
import { UserService } from '@services/session/user.service';
import { backEndDate, compareDates, today } from '@services/values/dates';
import { OverlayRef } from '@services/views/overlays';
import { submitter } from '@services/writes/submitter';
import { ChoiceComponent } from '../../ui/form/choice.component';
import { DateFieldComponent } from '../../ui/form/date-field.component';
import { FieldComponent } from '../../ui/form/field.component';
import { NeedsDirective } from '../../ui/form/needs.directive';
import { trimControls } from '../../ui/form/rules';

interface TargetSla {
  lead: LeadInfo;
  /** Set for a site that waits for a plan: it gets one of a few fixed reasons instead of a text. */
  from?: 'unplanned-sites';
}

/** Shows a lead's target date and its reason. A new date can be set only once the old one has passed. */
@Component({
  selector: 'app-target-sla-popover',
  imports: [ChoiceComponent, DateFieldComponent, FieldComponent, FormField, NeedsDirective],
  templateUrl: './target-sla-popover.component.html',
  host: { class: 'sheet' },
})
export class TargetSlaPopoverComponent {
  readonly data = input.required<TargetSla>();

  private readonly overlay = inject<OverlayRef<'saved'>>(OverlayRef);
  private readonly leads = inject(Leads);
  private readonly toasts = inject(Toasts);
  private readonly user = inject(UserService);
  private readonly send = submitter();

  protected readonly minDate = today;
  protected readonly reasonList = [
    'Material Unavailability',
    'Manpower Unavailability',
    'Installation Hold By Client',
  ];
  protected readonly submitted = signal(false);
  protected readonly isOverdue = computed(() => this.data().lead.SLA_OVERDUE === 'YES');
  protected readonly isUnplanned = computed(() => this.data().from === 'unplanned-sites');
  protected readonly hasButtons = computed(
    () => !this.user.ISDNO() || this.data().lead.CURRENT_STAGE === 'D&O_APPROVAL',
  );

  private readonly target = linkedSignal(() => ({
    slaDate: backEndDate(this.data().lead.TARGET_SLA_DATE),
    reason: this.isUnplanned() ? '' : (this.data().lead.TARGET_SLA_REASON ?? ''),
  }));
  protected readonly targetSlaForm = form(this.target, (path) => {
    disabled(path.slaDate, { when: () => !this.isOverdue() });
    disabled(path.reason, { when: () => !this.isOverdue() && !this.isUnplanned() });
    required(path.reason, { message: 'Please Enter Reason.' });
  });

  protected cancel(): void {
    this.overlay.close();
  }

  protected submit(): void {
    const { slaDate } = this.target();
    if (!slaDate || !compareDates(slaDate)) return this.toasts.showToast('SLA date cannot be past date');
    this.submitted.set(true);
    trimControls(this.targetSlaForm.reason);
    void this.send({
      form: this.targetSlaForm,
      send: () => this.saveTarget(),
      toast: 'Data Updated Successfully',
      done: () => this.overlay.close('saved'),
    });
  }

  private saveTarget(): Promise<unknown> {
    const { slaDate, reason } = this.target();
    const type = this.isUnplanned() ? 'UNPLANNED_TARGET_SLA' : 'TARGET_SLA';
    return this.leads.setTarget(this.data().lead, slaDate, reason, type);
  }
}
