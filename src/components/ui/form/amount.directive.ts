import { Directive, effect, ElementRef, inject, linkedSignal, model, output } from '@angular/core';
import type { FormValueControl } from '@angular/forms/signals';
import { groupedAmount, readAmount } from '@services/values/amounts';

/**
 * An input for an amount in rupees. Its value is the amount in plain digits, or the typed text if that is no
 * amount, which the form's `amount` rule then reports. Without the focus, it shows the amount grouped.
 */
@Directive({
  selector: 'input[appAmount]',
  host: {
    inputmode: 'decimal',
    autocomplete: 'off',
    '(focus)': 'edit()',
    '(input)': 'type()',
    '(change)': 'take(box.value)',
    '(blur)': 'leave()',
  },
})
export class AmountDirective implements FormValueControl<string> {
  readonly value = model('');
  readonly touch = output();

  protected readonly box = inject<ElementRef<HTMLInputElement>>(ElementRef).nativeElement;
  private readonly text = linkedSignal(() => groupedAmount(this.value()));

  constructor() {
    // A binding would write the text even if it is there already, and so move the cursor.
    effect(() => this.show(this.text()));
  }

  protected edit(): void {
    this.text.set(this.value());
    this.show(this.value());
  }

  /** Ignores commas while the user types, as a group of digits that isn't complete yet is no mistake. */
  protected type(): void {
    const typed = this.box.value;
    this.take(typed.replaceAll(',', ''));
    this.text.set(typed);
  }

  protected take(typed: string): void {
    this.value.set(readAmount(typed) ?? typed);
  }

  protected leave(): void {
    this.text.set(groupedAmount(this.value()));
    this.touch.emit();
  }

  /**
   * Shows a text, and selects it if the input has the focus, as browsers do in a field that is reached by
   * keyboard. After a tap the browser then sets the cursor.
   */
  private show(text: string): void {
    if (this.box.value === text) return;
    this.box.value = text;
    if (this.box.matches(':focus')) this.box.select();
  }
}
