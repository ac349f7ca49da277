import { Directive } from '@angular/core';
import { lockWhileSending } from '@services/feedback/lock';

/**
 * Locks the controls in it while a step of their screen is being sent. Each `<app-field>` has one, so only
 * other controls need it.
 */
@Directive({
  selector: 'fieldset[appLockable]',
  host: { role: 'none', '[disabled]': 'isLocked()' },
})
export class LockableDirective {
  protected readonly isLocked = lockWhileSending();
}
