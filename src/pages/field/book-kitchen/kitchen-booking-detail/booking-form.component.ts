import { Component, computed, input, viewChild } from '@angular/core';
import { FormField } from '@angular/forms/signals';
import { EtoOrderTypeComponent } from '@components/book-kitchen/eto-order-type.component';
import { FinishTypeComponent } from '@components/design/finish-type.component';
import { isOthers } from '@components/design/finish-types';
import { QuotationAmountsComponent } from '@components/design/quotation/quotation-amounts.component';
import { ChoiceComponent } from '@components/ui/form/choice.component';
import { DateFieldComponent } from '@components/ui/form/date-field.component';
import { FieldComponent } from '@components/ui/form/field.component';
import { SelectComponent } from '@components/ui/form/select.component';
import type { LeadInfo } from '@services/records/leads/lead';
import { isProjectTypeSmall } from '@services/records/leads/small-order';
import { today } from '@services/values/dates';
import type { Booking } from './booking';
import type { BookingScreen } from './booking-screen';
import type { BookingSteps } from './booking-steps';
import { PaymentLegsComponent } from './payment-legs.component';
import { ReferralsComponent } from './referrals.component';
import { SiteCheckComponent } from './site-check.component';

/**
 * The form for what the designer settles about a booked kitchen. For a small order, it leaves out finish,
 * site check and order types.
 */
@Component({
  selector: 'app-booking-form',
  imports: [
    ChoiceComponent,
    DateFieldComponent,
    EtoOrderTypeComponent,
    FieldComponent,
    FinishTypeComponent,
    FormField,
    PaymentLegsComponent,
    QuotationAmountsComponent,
    ReferralsComponent,
    SelectComponent,
    SiteCheckComponent,
  ],
  templateUrl: './booking-form.component.html',
  styles: ':host { display: grid; grid-template-columns: minmax(0, 1fr); gap: inherit; }',
})
export class BookingFormComponent {
  readonly screen = input.required<BookingScreen>();
  readonly steps = input.required<BookingSteps>();
  readonly lead = input.required<LeadInfo>();

  private readonly finish = viewChild(FinishTypeComponent);

  protected readonly minDate = today;
  protected readonly isProjectTypeSmall = computed(() => isProjectTypeSmall(this.lead()));

  /**
   * The line below a choice. It has a text from the start, since a line that appears later would move what
   * the user is about to tap.
   */
  protected confirmation(choice: keyof Booking, isKnown: boolean): string {
    if (!isKnown) return 'Not known yet';
    return this.screen().isStored(choice) ? 'Confirmed' : 'Not confirmed yet';
  }

  protected onceSaved(choice: keyof Booking): string {
    return this.screen().isStored(choice) ? 'Confirmed' : 'Confirmed once it is saved';
  }

  /**
   * Confirms the project type. The finish is saved too, so the user must first agree to one that was typed
   * and isn't on the list.
   */
  protected selectProjectType(): void {
    void this.steps().confirmType(this.lead(), 'projectType', () => this.finish()?.box().mayBeSent());
  }

  /** Confirms a finish type. "Others" is confirmed only once there are the customer's own words. */
  protected selectFinishType(finishType: string): void {
    if (!isOthers(finishType) || this.screen().booking().othersText.trim())
      void this.steps().confirmType(this.lead(), 'finishType');
  }

  protected blurEvent(): void {
    const { othersText, finishType } = this.screen().bookKitchenUpdateForm;
    othersText().value.update((text) => text.trim().replace(/\r?\n/g, ' '));
    if (finishType().value().trim()) void this.steps().confirmType(this.lead(), 'finishType');
  }
}
