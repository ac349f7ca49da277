import { Directive, ElementRef, inject, input } from '@angular/core';
import { plainMobile } from '@services/values/patterns';

/**
 * An input for a pincode, or with "phone" for a phone number. It ignores all but the digits, typed or pasted, and takes
 * as many as come: a limit would cut a number down to somebody else's, where the form's `digits` rule says what is
 * wrong. Of "+91 98198 20456" it keeps the ten digits that the services know. Until that is complete it also keeps the
 * "+", as "+91 98198 204" would be somebody else's number without it.
 */
@Directive({
  selector: 'input[appDigitsOnly]',
  host: { inputmode: 'numeric', '(beforeinput)': 'keepDigits($event)' },
})
export class DigitsOnlyDirective {
  readonly appDigitsOnly = input<'' | 'phone'>('');

  private readonly box = inject<ElementRef<HTMLInputElement>>(ElementRef).nativeElement;

  constructor() {
    // Captured, so that whoever else listens reads the plain number.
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

  /** Also what the browser fills in by itself, which nothing announces. */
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
