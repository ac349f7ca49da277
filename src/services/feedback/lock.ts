import { computed, inject, type Signal } from '@angular/core';
import { OpenView } from '../views/open-view';
import { OpenViews } from '../views/open-views';
import { Loader } from './loader';

/** True while a step of the view is being sent. Once Back has closed the loader, a step with `letsTypeOn` no longer locks. */
export function lockWhileSending(): Signal<boolean> {
  const [view, views, loader] = [inject(OpenView), inject(OpenViews), inject(Loader)];
  return computed(() => views.isSending(view, loader.loading() !== undefined));
}
