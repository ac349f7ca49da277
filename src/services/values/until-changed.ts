import { linkedSignal, type WritableSignal } from '@angular/core';
import { hasSameContent, mergeEntries } from './merge';

/**
 * Holds a preset, such as the present day, and follows it until the user has changed the value. If the
 * preset is an object, each of its entries does so by itself.
 */
export const untilChanged = <Value>(preset: () => Value): WritableSignal<Value> =>
  linkedSignal<Value, Value>({
    source: preset,
    computation: (now, before) => {
      if (!before || hasSameContent(before.value, before.source)) return now;
      return now instanceof Object && !(now instanceof Date)
        ? (mergeEntries(before.value as object, before.source as object, now) as Value)
        : before.value;
    },
  });
