import { Component, computed, inject, input, signal } from '@angular/core';
import { Loader } from '@services/feedback/loader';
import { askBeforeLeaving } from '@services/navigation/leave-question';
import { onScreenEnter, screenCloser } from '@services/navigation/screen-hooks';
import type { LeadInfo } from '@services/records/leads/lead';
import { isLost } from '@services/records/leads/lead-changes';
import { UserService } from '@services/session/user.service';
import { today } from '@services/values/dates';
import type { Needs } from '@services/values/needs';
import { submitter } from '@services/writes/submitter';
import { LoadedLead } from '../leads/loaded-lead';
import { DateFieldComponent } from '../ui/form/date-field.component';
import { FieldComponent } from '../ui/form/field.component';
import { FormPageComponent } from '../ui/form/form-page.component';
import { NeedsDirective } from '../ui/form/needs.directive';

export interface DcFormSettings {
  heading: string;
  button: string;
  success: string;
  marksDate: boolean;
  send: (lead: LeadInfo, readyDate: string) => Promise<unknown>;
}

/** The form that sends a lead to the design centre or past it: the host's fields, then the ready date. */
@Component({
  selector: 'app-dc-form',
  imports: [DateFieldComponent, FieldComponent, FormPageComponent, NeedsDirective],
  templateUrl: './dc-form.component.html',
  styles: ':host { display: contents; }',
})
export class DcFormComponent {
  readonly leadId = input.required<string>();
  readonly dealerCode = input.required<string>();
  readonly settings = input.required<DcFormSettings>();
  /** The values of the host's own fields, by name. All of them are mandatory. */
  readonly needs = input<Needs>({});

  private readonly user = inject(UserService);
  private readonly loader = inject(Loader);
  private readonly back = screenCloser();
  private readonly submit = submitter();

  protected readonly source = new LoadedLead(this.leadId, this.dealerCode);
  protected readonly readyDate = signal('');
  protected readonly minDate = today;
  /**
   * Whether the lead has left the design stage or is lost. The form would then move it back, or hand it to a
   * desk that no longer deals with it.
   */
  protected readonly hasLeftDesign = computed(() => {
    const lead = this.source.lead();
    return !!lead && (lead.CURRENT_STAGE !== 'DESIGN' || isLost(lead));
  });

  readonly isReadOnly = computed(() => this.user.ISDNO() || this.hasLeftDesign() || this.source.hasMoved());

  constructor() {
    const isFilled = () => !!this.readyDate() || Object.values(this.needs()).some(Boolean);
    askBeforeLeaving(() => !this.isReadOnly() && isFilled());
    onScreenEnter(() => this.loader.during(this.source.load()));
  }

  protected onSubmit(): void {
    const lead = this.source.lead();
    if (!lead || this.isReadOnly()) return;
    const { send, success } = this.settings();
    void this.submit({
      checks: [[!!this.readyDate(), 'Please Select Kitchen Ready Date.']],
      send: () => send(lead, this.readyDate()),
      success,
      done: this.back,
    });
  }
}
