/** The user's dealers. This build's sign-in stores no list of them, so there are mostly none. */
export function storedDealers({ DEALER_DATA }) {
    try {
        return JSON.parse(DEALER_DATA).filter((dealer) => !!dealer);
    }
    catch {
        return [];
    }
}
export const dealerOf = (site, user) => storedDealers(user).find(({ DEALER_CODE }) => DEALER_CODE === site.AGENT_CODE);
