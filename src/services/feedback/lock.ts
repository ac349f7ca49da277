import { computed, inject, type Signal } from '@angular/core';
import { OpenView } from '../views/open-view';
import { OpenViews } from '../views/open-views';
import { Loader } from './loader';

/** True while a step is being sent and locks the view's fields, also once Back has closed the loader. */
export function lockWhileSending(): Signal<boolean> {
  const [view, views, loader] = [inject(OpenView), inject(OpenViews), inject(Loader)];
  return computed(() => views.isSending(view, loader.loading() !== undefined));
}
