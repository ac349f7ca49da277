import type { Signal } from '@angular/core';
import { screenCloser } from '../../navigation/screen-hooks';
import { isSameSite, onSiteStored, takesAway } from './site-changes';
import type { SiteRecord } from './site-record';

/** Closes the screen of a choice once one of its steps is stored, however late. Whatever else is stored leaves it open. */
export function closeOnceTaken(site: Signal<SiteRecord>, ...activities: string[]): void {
  const closeScreen = screenCloser();
  onSiteStored((change) => {
    if (!isSameSite(change, site())) return;
    if (activities.includes(change.LAST_UPDATE_ACTIVITY ?? '') || takesAway(change, site()))
      void closeScreen();
  });
}
