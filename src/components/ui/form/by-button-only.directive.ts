import { booleanAttribute, Directive, input } from '@angular/core';

/**
 * Keeps Enter in a field from submitting the form. It is for steps that neither ask a question first nor can
 * simply be sent again, such as a payment.
 */
@Directive({
  selector: 'form[appByButtonOnly]',
  host: { '(keydown.enter)': 'ignore($event)' },
})
export class ByButtonOnlyDirective {
  readonly appByButtonOnly = input(true, { transform: booleanAttribute });

  protected ignore(event: Event): void {
    if (this.appByButtonOnly() && event.target instanceof HTMLInputElement) event.preventDefault();
  }
}
