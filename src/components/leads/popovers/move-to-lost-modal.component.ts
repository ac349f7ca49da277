import { Component, inject, input, signal } from '@angular/core';
import { form, FormField, required } from '@angular/forms/signals';
import { AppEvents } from '@services/events/app-events';
import type { LeadInfo } from '@services/records/leads/lead';
import { Leads } from '@services/records/leads/leads';
import { UserService } from '@services/session/user.service';
import { siteName } from '@services/views/open-view';
import { OverlayRef } from '@services/views/overlays';
import { submitter } from '@services/writes/submitter';
import { FieldComponent } from '../../ui/form/field.component';
import { trimControls } from '../../ui/form/rules';
import { SelectComponent } from '../../ui/form/select.component';
import { IconButtonComponent } from '../../ui/icon/icon-button.component';
import { lostUpdate } from './lost-update';

type Result = 'submit' | 'backdrop';

/** Asks why a lead is lost, and marks it as lost, which takes it out of every list. */
@Component({
  selector: 'app-move-to-lost-modal',
  imports: [FieldComponent, FormField, IconButtonComponent, SelectComponent],
  templateUrl: './move-to-lost-modal.component.html',
  host: { class: 'sheet' },
})
export class MoveToLostModalComponent {
  readonly data = input.required<{ selectedCard: LeadInfo; userId: string; dropDownList: string[] }>();

  private readonly overlay = inject<OverlayRef<Result>>(OverlayRef);
  private readonly leads = inject(Leads);
  private readonly events = inject(AppEvents);
  private readonly user = inject(UserService);
  private readonly submit = submitter();

  private readonly loss = signal({ reason: '', remarks: '' });
  protected readonly lostForm = form(this.loss, (path) => {
    required(path.reason, { message: 'Please Select Reason.' });
    required(path.remarks, { message: 'Please Enter Remarks' });
  });
  protected readonly submitted = signal(false);
  protected readonly siteName = siteName;

  protected onSubmit(): void {
    this.submitted.set(true);
    trimControls(this.lostForm.remarks);
    void this.submit({
      form: this.lostForm,
      send: () => this.markAsLost(),
      toast: 'Lead Moved To Lost Successfully.',
      done: () => {
        this.events.refreshMenuCounter();
        this.close('submit');
      },
    });
  }

  protected close(result: Result): void {
    this.overlay.close(result);
  }

  private markAsLost() {
    const { selectedCard, userId } = this.data();
    const { reason, remarks } = this.loss();
    const channel = this.user.DESIGNATION() === 'RM' ? 'rm' : 'post';
    const loss = { LOST_REASON: reason, REMARKS: remarks, LAST_UPDATED_BY: userId };
    return this.leads.step(selectedCard, (lead) => lostUpdate(lead, loss, channel), { channel });
  }
}
