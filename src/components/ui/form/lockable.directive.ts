import { computed, Directive, inject } from '@angular/core';
import { OpenView } from '@services/feedback/open-view';
import { OpenViews } from '@services/feedback/open-views';

/** Locks controls while a step of their screen is on its way. An `<app-field>` has it; those outside one need their own. */
@Directive({
  selector: 'fieldset[appLockable]',
  host: { role: 'none', '[disabled]': 'isLocked()' },
})
export class LockableDirective {
  private readonly views = inject(OpenViews);
  private readonly view = inject(OpenView);

  protected readonly isLocked = computed(() => this.views.isLocked(this.view));
}
