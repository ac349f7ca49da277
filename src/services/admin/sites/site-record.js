/** The stages of a site's history, each at its position in the reply. */
// prettier-ignore
export const HISTORY_STAGES = [
    'LEAD_CREATION', 'SITE_VISIT', 'DESIGN', 'BOOK_KITCHEN', 'ORDER_LOGGING', 'MANUFACTURE', 'DISPATCH', 'INSTALLATION',
    'SITE_CLOSURE', 'COMPLAINTS',
];
