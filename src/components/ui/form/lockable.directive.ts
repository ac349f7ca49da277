import { computed, Directive, ElementRef, inject } from '@angular/core';
import { SendingScreens } from '@services/feedback/sending-screens';

/** Locks controls while a step of their screen is on its way. An `<app-field>` has it; those outside one need their own. */
@Directive({
  selector: 'fieldset[appLockable]',
  host: { role: 'none', style: 'display: contents', '[disabled]': 'isLocked()' },
})
export class LockableDirective {
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly screens = inject(SendingScreens);

  protected readonly isLocked = computed(() => this.screens.isLocked(this.host));
}
