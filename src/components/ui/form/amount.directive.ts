import { Directive, effect, ElementRef, inject, linkedSignal, model, output } from '@angular/core';
import type { FormValueControl } from '@angular/forms/signals';
import { groupedAmount, readAmount } from '@services/values/amounts';

/**
 * An input for rupees. Its value is the amount's plain spelling, or the text itself when that is no amount, which the
 * form's `amount` rule then says. Left alone, it shows the amount grouped.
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
    // A binding would also write what stands there already, which moves the cursor.
    effect(() => this.show(this.text()));
  }

  protected edit(): void {
    this.text.set(this.value());
    this.show(this.value());
  }

  /** Groups that aren't complete yet are no fault. */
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

  /** Who comes by the keyboard finds it selected, as in any other field. A tap places its cursor after this. */
  private show(text: string): void {
    if (this.box.value === text) return;
    this.box.value = text;
    if (this.box.matches(':focus')) this.box.select();
  }
}
