import { inject, type Signal } from '@angular/core';
import { screenCloser } from '../../navigation/screen-hooks';
import { isWhereSeen } from '../../records/leads/lead-changes';
import { followWrites } from '../../writes/follow';
import type { SiteRecord } from './site-record';
import { Sites } from './sites';

/** Closes the screen of a choice once one of its steps is stored, however late. Whatever else is stored leaves it open. */
export function closeOnceTaken(site: Signal<SiteRecord>, ...activities: string[]): void {
  const sites = inject(Sites);
  const closeScreen = screenCloser();
  followWrites(
    () => site().SITE_ID,
    async () => {
      const now = await sites.reload(site()).catch(() => undefined);
      if (now && (!isWhereSeen(site(), now) || activities.includes(now.LAST_UPDATE_ACTIVITY ?? '')))
        await closeScreen();
    },
  );
}
