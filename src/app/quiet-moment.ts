import { inject } from '@angular/core';
import { Loader } from '@services/feedback/loader';
import { Navigation } from '@services/navigation/navigation';

const PAUSE = 100;

/**
 * Gives the function that waits until nobody waits for a screen or a reply: the line and the processor are theirs. What the
 * screen on top leads to comes first, too.
 */
export function quietMoment(): () => Promise<void> {
  const loader = inject(Loader);
  const navigation = inject(Navigation);
  return async () => {
    do await new Promise((resolve) => setTimeout(resolve, PAUSE));
    while (
      loader.loading() !== undefined ||
      navigation.isOpening ||
      navigation.isPreloading ||
      !navigator.onLine
    );
  };
}
