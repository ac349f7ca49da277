import { inject } from '@angular/core';
import { Loader } from '@services/feedback/loader';
import { Navigation } from '@services/navigation/navigation';

const PAUSE = 100;

/**
 * Gives a function that waits for a good moment to work in the background: when the user waits for neither
 * a screen nor a reply, and the screens that are likely to be next have been downloaded.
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
