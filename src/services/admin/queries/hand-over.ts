import { unlessUndefined } from '../../values/held';
import type { SiteRecord } from '../sites/site-record';
import type { SiteStep } from '../sites/site-update';

export interface Holder {
  OWNER: string;
  OWNER_GROUP: string;
}

export const designerOf = (site: SiteRecord): Holder => ({
  OWNER: site.AGENT_CODE ?? '',
  OWNER_GROUP: 'DESIGNER',
});

export const transferQuestion = (team: string) =>
  `You are transferring control to ${team}. Do you want to do that ? `;

/** The step with which a query passes a site to another team. The site's dates are sent back unchanged. */
export function handOver(site: SiteRecord, to: Holder): SiteStep {
  const { SCHEDULED_DATE, FOLLOWUP_DATE, UPDATION_DATE } = site;
  return {
    activity: 'QUERIES',
    body: 'workflow',
    agent: 'site',
    values: 'texts',
    sets: {
      SCHEDULED_DATE,
      FOLLOWUP_DATE,
      UPDATION_DATE,
      KITCHEN_READY_DATE: unlessUndefined(site.KITCHEN_READY_DATE),
      DC_DELIVERY_DATE: unlessUndefined(site.DC_DELIVERY_DATE),
      ...to,
    },
  };
}
