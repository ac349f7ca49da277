import type { StoredUser } from '../../session/admin-user';
import type { SiteRecord } from './site-record';

type User = Pick<StoredUser, 'DEALER_DATA'>;

interface Dealer {
  DEALER_CODE?: string;
  DEALER_NAME?: string;
}

/** The user's dealers. This build's sign-in stores no list of them, so there are mostly none. */
export function storedDealers({ DEALER_DATA }: User): Dealer[] {
  try {
    return (JSON.parse(DEALER_DATA) as (Dealer | null)[]).filter((dealer) => !!dealer);
  } catch {
    return [];
  }
}

export const dealerOf = (site: SiteRecord, user: User) =>
  storedDealers(user).find(({ DEALER_CODE }) => DEALER_CODE === site.AGENT_CODE);
