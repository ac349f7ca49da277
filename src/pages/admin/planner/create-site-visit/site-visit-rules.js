import { writeDate } from '@services/values/dates';
/** For each detail: the stage whose sites the form offers, and the screen that follows a planned visit. */
export const CALLERS = {
    BookkitchendetailPage: { stage: 'BOOK_KITCHEN', screen: 'BookkitchendetailPage' },
    DispatchDetailView: { stage: 'DISPATCH', screen: 'DispatchdetailviewPage' },
    InstallationdetailPage: { stage: 'INSTALLATION', screen: 'InstallationdetailPage' },
    SiteclosureformPage: { stage: 'SITE_CLOSURE', screen: 'SiteclosureformPage' },
};
/** A reason is done when one of the site's visits bears its name, letter for letter. */
export function checklistOf(reasons, site) {
    const visits = Array.isArray(site?.SUPERVISIOR_VISIT_DONE) ? site.SUPERVISIOR_VISIT_DONE : [];
    return reasons.map((name) => {
        const done = visits.findLast((visit) => visit?.NAME === name);
        return {
            name,
            isDone: !!done,
            label: done ? `${name} - ${writeDate(done.VISIT_DATE_FROM, 'dd/MMM')}` : name,
        };
    });
}
export const siteCheckStep = (site, day) => ({
    activity: 'SITE_CHECK_CONFIRM_BY_SUPERVISOR',
    form: 'test',
    agent: 'site',
    sets: { TECH_SITE_CHECK_DATE: day, BOOK_KITCHEN_DATE: site.BOOK_KITCHEN_DATE },
    values: 'texts',
});
