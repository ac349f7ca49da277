import { dayText } from '@services/values/dates';
import { textOf } from '@services/values/held';
import { convertString } from '@services/values/texts';
function thirdCell(site, { thirdCell: kind }) {
    if (kind === 'source')
        return ['Source of Lead', textOf(site.SOURCE_OF_LEAD)];
    if (kind === 'crmCell' && site.CRM_LEAD_NUMBER === '')
        return ['', 'CRM_ID Not Uploaded'];
    return [kind === 'crmCell' ? 'CRM_ID' : 'CRM Number', textOf(site.CRM_LEAD_NUMBER)];
}
/** The values in the body of a site's card. */
export function cellsOf(site, tone, look) {
    const type = ['Project Type', textOf(site.PROJECT_TYPE)];
    const stage = look.stage === 'name' ? [['STAGE', convertString(textOf(site.CURRENT_STAGE))]] : [];
    if (tone !== 'grey')
        return [type, ['Site Id', textOf(site.SITE_ID)], thirdCell(site, look), ...stage];
    const ibNumber = site.IBNUMBER && textOf(site.IBNUMBER) ? [['IB-NUMBER', textOf(site.IBNUMBER)]] : [];
    return [
        type,
        ['Site ID', textOf(site.SITE_ID)],
        ['Follow up date', dayText(site.FOLLOWUP_DATE_FORMATED, 'name')],
        ...stage,
        ...ibNumber,
    ];
}
