import type { Signal } from '@angular/core';
import { screenCloser } from '../../navigation/screen-hooks';
import { onSiteStored, takesAway } from './site-changes';
import type { SiteRecord } from './site-record';

/** Closes the screen of a choice once one of its steps is stored, however late. Whatever else is stored leaves it open. */
export function closeOnceTaken(site: Signal<SiteRecord>, ...activities: string[]): void {
  const closeScreen = screenCloser();
  onSiteStored(site, (change) => {
    if (activities.includes(change.LAST_UPDATE_ACTIVITY ?? '') || takesAway(change, site()))
      void closeScreen();
  });
}
