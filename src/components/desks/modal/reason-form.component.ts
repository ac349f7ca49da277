import { Component, inject, input, signal } from '@angular/core';
import { OverlayRef } from '@services/views/overlays';
import type { Once } from '@services/writes/half-done';
import { submitter } from '@services/writes/submitter';
import { FieldComponent } from '../../ui/form/field.component';
import { NeedsDirective } from '../../ui/form/needs.directive';
import { IconButtonComponent } from '../../ui/icon/icon-button.component';

export interface Referral {
  question: string;
  /** Hands the site back, with the reason as it was typed. */
  send: (reason: string, once: Once) => Promise<unknown>;
  /** Tells the user that it worked. The modal closes after that. */
  told: () => unknown;
}

/** The form in a desk's modal that asks for a reason, and hands a site back to its designer. */
@Component({
  selector: 'app-reason-form',
  imports: [FieldComponent, IconButtonComponent, NeedsDirective],
  host: { class: 'sheet', role: 'group', '[attr.aria-label]': 'referral().question' },
  template: `
    <div class="heading-row">
      <h2>Alert</h2>
      <button appIconButton="close" label="Close" (click)="overlay.close('backdrop')"></button>
    </div>
    <h3>{{ referral().question }}</h3>
    <app-field label="If yes,Please enter the reason.">
      <textarea #box rows="3" placeholder="Enter Reason" (input)="enteredReason.set(box.value)"></textarea>
    </app-field>
    <div class="sheet-buttons">
      <button type="button" class="button" (click)="overlay.close('backdrop')">Cancel</button>
      <button
        type="button"
        class="button primary"
        [appNeeds]="{ 'the reason': enteredReason().trim() }"
        (click)="onSubmit()"
      >
        Submit
      </button>
    </div>
  `,
})
export class ReasonFormComponent {
  readonly referral = input.required<Referral>();

  private readonly submit = submitter();

  protected readonly overlay = inject<OverlayRef<'submit' | 'backdrop'>>(OverlayRef);
  protected readonly enteredReason = signal('');

  protected onSubmit(): void {
    const { send, told } = this.referral();
    void this.submit({
      send: (once) => send(this.enteredReason(), once),
      done: async () => {
        await told();
        this.overlay.close('submit');
      },
    });
  }
}
