import { readinessSections } from '@services/admin/installation/readiness-forms';
import { environment } from '@services/settings/environment';
import { convertCurrentDate } from '@services/values/dates';
import { textOf } from '@services/values/held';
/** The sentence above a section's questions. The first is advice only: "No" passes there too. */
export function noteOf({ type, formQuestions }) {
    if (type === 'MANDATORY_YES')
        return 'Below questions must be filled as "Yes", then only you can dispatch the materials';
    if (type === 'MANDATORY' && formQuestions.length)
        return 'Below questions must be answered with either "Yes" or "No"';
    return undefined;
}
/** The marker says whose answers these are while they wait on the device. It stays in the form and is sent with it. */
export const withMarker = (sections, { SITE_ID }) => [
    ...sections,
    { formQuestions: [], SITE_ID },
];
/** The answers that were kept for a visit to the evidence, unless they are damaged or another site's. */
export function keptForm(stored, { SITE_ID }) {
    try {
        const sections = readinessSections.read(JSON.parse(stored ?? '[]'));
        return sections?.some((section) => section.SITE_ID === SITE_ID) ? sections : undefined;
    }
    catch {
        return undefined;
    }
}
/** `SiteReadinessRecord` */
export const readinessRecord = (site, FORM_OPTIONS, PCODE) => ({
    APP_ID: environment.APP_NAME,
    CREATION_DATE: convertCurrentDate(),
    APP_VERSION: environment.APP_VERSION,
    SITE_ID: site.SITE_ID,
    CUST_ID: site.CUST_ID,
    AGENT_CODE: site.AGENT_CODE,
    PCODE,
    PROJECT_TYPE: textOf(site.PROJECT_TYPE).toUpperCase(),
    FORM_OPTIONS,
});
