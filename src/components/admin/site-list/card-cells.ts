import { isAbsent, type SiteRecord } from '@services/admin/site-record';
import { writeDate } from '@services/values/dates';
import { convertString } from '@services/values/texts';
import type { CardLook, Tone } from './card-look';

export type Cell = readonly [label: string, value: string];

export const shownText = (value: string | number | null | undefined) => (isAbsent(value) ? '' : String(value));

function thirdCell(site: SiteRecord, { thirdCell: kind }: CardLook): Cell {
  if (kind === 'source') return ['Source of Lead', shownText(site.SOURCE_OF_LEAD)];
  if (kind === 'crmCell' && site.CRM_LEAD_NUMBER === '') return ['', 'CRM_ID Not Uploaded'];
  return [kind === 'crmCell' ? 'CRM_ID' : 'CRM Number', shownText(site.CRM_LEAD_NUMBER)];
}

/** The values in the body of a site's card. */
export function cellsOf(site: SiteRecord, tone: Tone, look: CardLook): Cell[] {
  const type: Cell = ['Project Type', shownText(site.PROJECT_TYPE)];
  const stage: Cell[] = look.stage === 'name' ? [['STAGE', convertString(shownText(site.CURRENT_STAGE))]] : [];
  if (tone !== 'grey') return [type, ['Site Id', shownText(site.SITE_ID)], thirdCell(site, look), ...stage];

  const followUp = shownText(site.FOLLOWUP_DATE_FORMATED);
  const ibNumber: Cell[] = site.IBNUMBER && !isAbsent(site.IBNUMBER) ? [['IB-NUMBER', site.IBNUMBER]] : [];
  return [
    type,
    ['Site ID', shownText(site.SITE_ID)],
    ['Follow up date', look.followUpAsItComes ? followUp : writeDate(followUp, 'dd-MMM-yyyy')],
    ...stage,
    ...ibNumber,
  ];
}
