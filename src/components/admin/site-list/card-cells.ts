import type { SiteRecord } from '@services/admin/sites/site-record';
import { dayText } from '@services/values/dates';
import { textOf } from '@services/values/held';
import type { CardLook, Cell, Tone } from './card-look';

function thirdCell(site: SiteRecord, { thirdCell: kind }: CardLook): Cell {
  if (kind === 'source') return ['Source of Lead', textOf(site.SOURCE_OF_LEAD)];
  if (kind === 'crmCell' && site.CRM_LEAD_NUMBER === '') return ['', 'CRM_ID Not Uploaded'];
  return [kind === 'crmCell' ? 'CRM_ID' : 'CRM Number', textOf(site.CRM_LEAD_NUMBER)];
}

/** The values in the body of a site's card. */
export function cellsOf(site: SiteRecord, tone: Tone, look: CardLook): Cell[] {
  const isGrey = tone === 'grey';
  return [
    ['Project Type', textOf(site.PROJECT_TYPE)],
    [isGrey ? 'Site ID' : 'Site Id', textOf(site.SITE_ID)],
    isGrey ? ['Follow up date', dayText(site.FOLLOWUP_DATE_FORMATED, 'name')] : thirdCell(site, look),
    ...(look.cells ?? []).map((cell) => cell(site)),
    ...(isGrey && textOf(site.IBNUMBER) ? [['IB-NUMBER', textOf(site.IBNUMBER)] as const] : []),
  ];
}
