import { SEARCH_HINT } from '../site-list/list-search.component';
export const STAGE_LIST = {
    request: 'getSiteStatus',
    counts: true,
    searchHint: SEARCH_HINT,
    ownGroup: 'DESIGNER',
    card: { greyCards: true, thirdCell: 'crmCell', sqName: true, queries: 'button', canBeLost: true },
    lost: {
        noReason: 'Lost reason is mandatory',
        loader: 'Updating Sites...',
        done: 'Site updated successfully !',
    },
    back: { asksFor: 'NotificationPage' },
};
/** What the home list and the list of all leads share. */
export const LEAD_LIST = {
    ...STAGE_LIST,
    title: 'Lead Capture',
    stage: 'LEAD_CREATION',
    open: (navigation, param1) => navigation.push('LeadcapturedetailPage', { param1 }),
    waitsForList: true,
    card: { greyCards: false, thirdCell: 'source', sqName: true, canBeLost: true },
    lost: { ...STAGE_LIST.lost, done: 'Lead moved to lost successfully !' },
};
