import { computed, inject, type Signal } from '@angular/core';
import { OpenView } from '../views/open-view';
import { OpenViews } from '../views/open-views';
import { Loader } from './loader';

/** True while what is being sent must stay what the view shows, also once Back has closed the loader. */
export function lockWhileSending(): Signal<boolean> {
  const [view, views, loader] = [inject(OpenView), inject(OpenViews), inject(Loader)];
  return computed(() => views.isSending(view, loader.loading() !== undefined));
}
