import { Component, computed, inject, input, linkedSignal } from '@angular/core';
import { form, FormField, maxLength, pattern, required } from '@angular/forms/signals';
import { Toasts } from '@services/feedback/toasts';
import type { QuotationInputResult } from '@services/records/design/quotation';
import { decimalPattern } from '@services/values/patterns';
import { OverlayRef } from '@services/views/overlays';
import { firstFailure } from '@services/writes/submitter';
import { AmountDirective } from '../../ui/form/amount.directive';
import { ChoiceComponent } from '../../ui/form/choice.component';
import { FieldComponent } from '../../ui/form/field.component';
import { NeedsDirective } from '../../ui/form/needs.directive';
import { amount } from '../../ui/form/rules';
import { SelectComponent } from '../../ui/form/select.component';
import { IconButtonComponent } from '../../ui/icon/icon-button.component';

const SHOW_GST = 'Show GST';

/** Asks for a quotation's discounts and other choices, and closes with them. It sends nothing itself. */
@Component({
  selector: 'app-quotation-input-popover',
  imports: [
    AmountDirective,
    ChoiceComponent,
    FieldComponent,
    FormField,
    IconButtonComponent,
    NeedsDirective,
    SelectComponent,
  ],
  templateUrl: './quotation-input-popover.component.html',
})
export class QuotationInputPopoverComponent {
  readonly spaceArray = input.required<string[]>();
  readonly typeArray = input.required<string[]>();
  readonly themeArray = input.required<string[]>();
  readonly material_discount_maxCap = input.required<number>();
  readonly appliances_discount_maxCap = input.required<number>();
  /** Openers pass it together with the other limits, but no field of this form needs it. */
  readonly additionalProducts_discount_maxCap = input.required<number>();
  readonly installation_discount_maxCap = input.required<number>();

  private readonly toasts = inject(Toasts);
  private readonly entries = linkedSignal(() => ({
    space: this.spaceArray()[0] ?? '',
    type: this.typeArray()[0] ?? '',
    theme: this.themeArray()[0] ?? '',
    isSchemeApplicable: false,
    materialDiscount: '0',
    appliancesDiscount: '0',
    installationDiscount: '0',
    bookingAmount: '0',
    gst: '',
  }));

  protected readonly overlay = inject<OverlayRef<QuotationInputResult | { from: 'backdrop' }>>(OverlayRef);
  protected readonly gstOptions = [SHOW_GST, 'Do Not Show GST'];
  protected readonly form = form(this.entries, (path) => {
    for (const choice of [path.space, path.type, path.theme, path.gst]) required(choice);
    for (const discount of [path.materialDiscount, path.appliancesDiscount, path.installationDiscount]) {
      pattern(discount, decimalPattern, { message: 'Please Enter Valid Discount.' });
      maxLength(discount, 6);
    }
    amount(path.bookingAmount);
  });
  protected readonly discounts = computed(
    () =>
      [
        { name: 'materialDiscount', label: 'Material', cap: this.material_discount_maxCap() },
        {
          name: 'appliancesDiscount',
          label: 'Appliances',
          cap: this.form.isSchemeApplicable().value() ? 100 : this.appliances_discount_maxCap(),
        },
        { name: 'installationDiscount', label: 'Installation', cap: this.installation_discount_maxCap() },
      ] as const,
  );

  protected submit(): void {
    if (this.form().invalid()) return;
    const typed = this.entries();
    const problem = firstFailure(
      this.discounts().map(({ name, label, cap }) => [
        Number(typed[name]) <= cap,
        `${label} discount can't exceed ${cap}% `,
      ]),
    );
    if (problem) return this.toasts.showToast(problem);
    this.overlay.close({
      from: 'submit',
      space: typed.space,
      type: typed.type,
      theme: typed.theme,
      materialDiscount: Number(typed.materialDiscount),
      appliancesDiscount: Number(typed.appliancesDiscount),
      installationDiscount: Number(typed.installationDiscount),
      bookingAmount: Number(typed.bookingAmount),
      showGST: typed.gst === SHOW_GST,
    });
  }
}
