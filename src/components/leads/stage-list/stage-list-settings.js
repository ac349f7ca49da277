import { ADMINS, DESIGNERS, DNO_USERS, SUPERVISORS } from '@services/session/designations';
/** What most lists share up to the order, while the designer drives the lead and can still lose it. */
export const SALES_LIST = {
    switchFor: DESIGNERS,
    searchFor: [...SUPERVISORS, ...DNO_USERS, ...ADMINS],
    sourceOfLeadFor: 'everybody',
    lostFor: { except: DNO_USERS },
};
/** What the lists share from dispatch on, where the supervisor has taken over. */
export const SITE_WORK_LIST = {
    searchFor: 'everybody',
    finishTypeFor: 'everybody',
    fastTrackTag: '(Qnt)',
    heartFor: { card: { except: [...DNO_USERS, ...ADMINS] }, table: SUPERVISORS },
};
