import type { SiteRecord } from '@services/admin/sites/site-record';
import { dayText } from '@services/values/dates';
import { textOf } from '@services/values/held';
import { convertString } from '@services/values/texts';
import type { CardLook, Tone } from './card-look';

export type Cell = readonly [label: string, value: string];

function thirdCell(site: SiteRecord, { thirdCell: kind }: CardLook): Cell {
  if (kind === 'source') return ['Source of Lead', textOf(site.SOURCE_OF_LEAD)];
  if (kind === 'crmCell' && site.CRM_LEAD_NUMBER === '') return ['', 'CRM_ID Not Uploaded'];
  return [kind === 'crmCell' ? 'CRM_ID' : 'CRM Number', textOf(site.CRM_LEAD_NUMBER)];
}

/** The values in the body of a site's card. */
export function cellsOf(site: SiteRecord, tone: Tone, look: CardLook): Cell[] {
  const type: Cell = ['Project Type', textOf(site.PROJECT_TYPE)];
  const stage: Cell[] = look.stage === 'name' ? [['STAGE', convertString(textOf(site.CURRENT_STAGE))]] : [];
  if (tone !== 'grey') return [type, ['Site Id', textOf(site.SITE_ID)], thirdCell(site, look), ...stage];

  const ibNumber: Cell[] =
    site.IBNUMBER && textOf(site.IBNUMBER) ? [['IB-NUMBER', textOf(site.IBNUMBER)]] : [];
  return [
    type,
    ['Site ID', textOf(site.SITE_ID)],
    ['Follow up date', dayText(site.FOLLOWUP_DATE_FORMATED, 'name')],
    ...stage,
    ...ibNumber,
  ];
}
