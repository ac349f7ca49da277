import { Component, computed, inject, input, linkedSignal, signal } from '@angular/core';
import { disabled, form, FormField, required } from '@angular/forms/signals';
import { OverlayRef } from '@services/feedback/overlays';
import { submitter } from '@services/feedback/submitter';
import { Toasts } from '@services/feedback/toasts';
import type { LeadChange } from '@services/records/leads/lead-changes';
import { ApiEndpoints } from '@services/requests/api-endpoints';
import { HttpHelper } from '@services/requests/http-helper';
import { confirmed } from '@services/requests/replies';
import { UserService } from '@services/session/user.service';
import { backEndDate, compareDates, today } from '@services/values/dates';
import { ChoiceComponent } from '../../ui/form/choice.component';
import { DateFieldComponent } from '../../ui/form/date-field.component';
import { FieldComponent } from '../../ui/form/field.component';
import { trimControls } from '../../ui/form/rules';

interface TargetSla {
  siteId: string;
  slaDate?: string;
  slaReason?: string;
  currentStage: string;
  isOverdue: string;
  /** A site that waits for a plan gets one of a few fixed reasons instead of a text. */
  from?: 'unplanned-sites';
}

/** A lead's target date and the reason for it. Only a target that has passed can be set anew. */
@Component({
  selector: 'app-target-sla-popover',
  imports: [ChoiceComponent, DateFieldComponent, FieldComponent, FormField],
  templateUrl: './target-sla-popover.component.html',
  host: { class: 'sheet' },
})
export class TargetSlaPopoverComponent {
  readonly data = input.required<TargetSla>();

  private readonly overlay = inject<OverlayRef<LeadChange>>(OverlayRef);
  private readonly http = inject(HttpHelper);
  private readonly toasts = inject(Toasts);
  private readonly user = inject(UserService);
  private readonly send = submitter();

  protected readonly minDate = today();
  protected readonly reasonList = [
    'Material Unavailability',
    'Manpower Unavailability',
    'Installation Hold By Client',
  ];
  protected readonly submitted = signal(false);
  protected readonly isOverdue = computed(() => this.data().isOverdue === 'YES');
  protected readonly isUnplanned = computed(() => this.data().from === 'unplanned-sites');
  protected readonly hasButtons = computed(
    () => !this.user.ISDNO() || this.data().currentStage === 'D&O_APPROVAL',
  );

  private readonly target = linkedSignal(() => ({
    slaDate: backEndDate(this.data().slaDate),
    reason: this.isUnplanned() ? '' : (this.data().slaReason ?? ''),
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
      done: (target) => this.overlay.close(target),
    });
  }

  private async saveTarget(): Promise<LeadChange> {
    const { slaDate, reason } = this.target();
    const reply = await this.http.putMethod(ApiEndpoints.updateLeadInfo, {
      SITE_ID: this.data().siteId,
      TARGET_SLA_DATE: slaDate,
      TARGET_SLA_REMARKS: reason,
      CURRENT_STAGE: this.data().currentStage,
      SLA_TYPE: this.isUnplanned() ? 'UNPLANNED_TARGET_SLA' : 'TARGET_SLA',
    });
    confirmed(reply);
    return { TARGET_SLA_DATE: slaDate, TARGET_SLA_REASON: reason, SLA_OVERDUE: 'NO' };
  }
}
