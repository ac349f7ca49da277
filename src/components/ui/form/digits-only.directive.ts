import { Directive } from '@angular/core';

/** An input that ignores every key but the digits. */
@Directive({
  selector: 'input[appDigitsOnly]',
  host: { inputmode: 'numeric', '(beforeinput)': 'numberOnly($event)' },
})
export class DigitsOnlyDirective {
  protected numberOnly(event: InputEvent): void {
    if (event.inputType === 'insertText' && /\D/.test(event.data ?? '')) event.preventDefault();
  }
}
