import { inject } from '@angular/core';
import { olderRequest } from '@services/admin/requests/older-request';
import type { SiteRecord } from '@services/admin/sites/site-record';
import { rowsOf } from '@services/requests/answers';
import { option } from '@services/requests/master-data';
import { GetCreatedLeadsProvider } from '@services/requests/older/small-providers';
import type { Kind } from '@services/requests/reader';
import { Overlays } from '@services/views/overlays';
import { LostDialogComponent, type LostTexts } from './lost-dialog.component';
import { LostOfferComponent } from './lost-offer.component';

/** Reads the name of a reason. Its row can hold other names too, such as that of its stage. */
const lostReason: Kind<string> = {
  read: (came) => option.read((came as { LOST_REASON?: unknown } | null)?.LOST_REASON ?? came),
};

/**
 * Gives the function behind a card's "More" icon. It offers "Move to Lost lead ?", reads the reasons and asks
 * for one. It tells whether the site is lost now, even if the user has closed the dialog before the reply
 * came.
 */
export function lostLeadMarker() {
  const request = olderRequest();
  const overlays = inject(Overlays);
  const lookups = inject(GetCreatedLeadsProvider);

  async function readReasons({ needs }: LostTexts): Promise<string[]> {
    const options = { loader: 'Getting Lost Reason...', failure: 'Lost reason fetching failed !', needs };
    return rowsOf(lostReason)(await request(lookups.getLostReasonsFromServer, {}, options));
  }

  return async (site: SiteRecord, anchor: Event, texts: LostTexts): Promise<boolean> => {
    if (!(await overlays.present(LostOfferComponent, { kind: 'popover', label: 'More', anchor })))
      return false;
    const reasons = await readReasons(texts).catch(() => undefined);
    if (!reasons) return false;
    const isLost = await overlays.present<true>(LostDialogComponent, {
      kind: 'popover',
      label: 'Move to Lost lead ?',
      inputs: { site, reasons, texts },
      backdropDismiss: false,
    });
    return !!isLost;
  };
}
