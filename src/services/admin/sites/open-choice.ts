import type { Signal } from '@angular/core';
import { screenCloser } from '../../navigation/screen-hooks';
import { onSiteStored, takesAway } from './site-changes';
import type { SiteRecord } from './site-record';

/**
 * Closes the screen that offers a choice of steps once one of these is stored, however late, or once the site
 * has moved on. After any other step the screen stays open.
 */
export function closeOnceTaken(site: Signal<SiteRecord>, ...activities: string[]): void {
  const closeScreen = screenCloser();
  onSiteStored(site, (change) => {
    if (activities.includes(change.LAST_UPDATE_ACTIVITY ?? '') || takesAway(change, site()))
      void closeScreen();
  });
}
