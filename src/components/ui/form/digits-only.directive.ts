import { Directive, ElementRef, inject, input } from '@angular/core';
import { plainMobile } from '@services/values/patterns';

/**
 * An input for a pincode, or with "phone" for a phone number. It takes only digits, but never cuts them off,
 * as what remains could be somebody else's number. From "+91 98198 20456" it removes the country code once
 * the number is complete, and keeps the "+" until then.
 */
@Directive({
  selector: 'input[appDigitsOnly]',
  host: { inputmode: 'numeric', '(beforeinput)': 'keepDigits($event)' },
})
export class DigitsOnlyDirective {
  readonly appDigitsOnly = input<'' | 'phone'>('');

  private readonly box = inject<ElementRef<HTMLInputElement>>(ElementRef).nativeElement;

  constructor() {
    // Listens in the capture phase, so that all other listeners already read the plain number.
    this.box.addEventListener('input', (event) => this.keepNumber(event), { capture: true });
  }

  protected keepDigits(event: InputEvent): void {
    const text = event.data ?? event.dataTransfer?.getData('text') ?? '';
    const digits = this.digitsOf(text);
    if (digits === text || !event.cancelable) return;
    event.preventDefault();
    if (!digits) return;
    this.box.setRangeText(digits, this.box.selectionStart ?? 0, this.box.selectionEnd ?? 0, 'end');
    this.tell();
  }

  /** Cleans the whole text after each input. Autofill also needs this, as it sends no `beforeinput`. */
  private keepNumber(event: Event): void {
    const digits = this.digitsOf(this.box.value);
    const plain = this.appDigitsOnly() ? plainMobile(digits) : digits;
    if (plain === this.box.value) return;
    event.stopImmediatePropagation();
    this.box.value = plain;
    this.tell();
  }

  private digitsOf(text: string): string {
    return text.replace(this.appDigitsOnly() ? /(?!^\+)\D/g : /\D/g, '');
  }

  private tell(): void {
    this.box.dispatchEvent(new Event('input', { bubbles: true }));
  }
}
