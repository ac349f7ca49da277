import { Directive } from '@angular/core';

/**
 * An input for a phone number or a pincode. It ignores all but the digits, typed or pasted, and takes as many as come:
 * a limit would cut "+91 98198 20456" down to somebody else's number, where the form's `digits` rule says what is wrong.
 */
@Directive({
  selector: 'input[appDigitsOnly]',
  host: { inputmode: 'numeric', '(beforeinput)': 'keepDigits($event)' },
})
export class DigitsOnlyDirective {
  protected keepDigits(event: InputEvent): void {
    const text = event.data ?? event.dataTransfer?.getData('text') ?? '';
    const digits = text.replace(/\D/g, '');
    if (digits === text || !event.cancelable) return;
    event.preventDefault();
    const box = event.target as HTMLInputElement;
    if (!digits) return;
    box.setRangeText(digits, box.selectionStart ?? 0, box.selectionEnd ?? 0, 'end');
    box.dispatchEvent(new Event('input', { bubbles: true }));
  }
}
