import { Directive } from '@angular/core';
import { lockWhileSending } from '@services/feedback/lock';

/** Locks controls while a step of their screen is on its way. An `<app-field>` has it; those outside one need their own. */
@Directive({
  selector: 'fieldset[appLockable]',
  host: { role: 'none', '[disabled]': 'isLocked()' },
})
export class LockableDirective {
  protected readonly isLocked = lockWhileSending();
}
