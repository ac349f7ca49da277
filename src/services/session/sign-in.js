import { byName, list, needed, number, optional, record, text, } from "../requests/reader.js";
const dealer = record({ DEALER_CODE: needed(text), DEALER_NAME: optional(text) });
export function dealerText({ DEALER_CODE, DEALER_NAME }) {
    return DEALER_NAME ? `${DEALER_CODE} - ${DEALER_NAME}` : DEALER_CODE;
}
/** Each counter of the side menu, and the field of the authorization reply that fills it. */
export const COUNTER_FIELDS = {
    leadCount: 'LEAD_CREATION',
    siteVisitCount: 'SITE_VISIT',
    designCount: 'DESIGN',
    bookKitchenCount: 'BOOK_KITCHEN',
    dnoCount: 'DNO_APPROVAL',
    hoTechCheckCount: 'HO_TECH_CHECK',
    orderLoggingCount: 'ORDER_LOGGING',
    manufacturingCount: 'ORDER_LOG',
    dispatchCount: 'DISPATCH',
    installationOneCount: 'INSTALLATION_PHASE_1',
    installationTwoCount: 'INSTALLATION_PHASE_2',
    siteClosureCount: 'SITE_CLOSURE',
    servicesCount: 'SERVICE',
    myFavoritesCount: 'MY_FAVOURITES',
};
const person = {
    FIRST_NAME: text,
    LAST_NAME: text,
    EMAIL: text,
    DESIGNATION: text,
    /** The dealer that the user works for now. */
    DEALER_CODE: text,
    USERNAME: needed(text),
    DEALER_DATA: list(dealer),
};
const counters = Object.fromEntries(Object.values(COUNTER_FIELDS).map((field) => [field, optional(number)]));
export const authorization = record({ ...person, ...counters, OFFICIAL_MOBILE: text });
export const roleAccess = byName(text);
export const dealerList = record({ DEALERS: list(record({ VALUE: needed(text) })) });
