import type { KrfRecord, KrfSections } from '../../../../src/services/admin/design/krf/krf-record.ts';
import type { LeadInfo } from '../../../../src/services/records/leads/lead.ts';
import { type Area, filterOf, ok } from '../../../area.ts';
import { changeLead } from '../../../store/leads.ts';
import { type Store, table } from '../../../store/store.ts';
import { SAMPLE_KRF } from './sample-krf.ts';

/** The kitchen requirement forms, by site. */
const forms = table(() => new Map<string, KrfSections>());

/** Gives a site a complete requirement form. The `given` sections replace those of the sample. */
export function seedKrf(
  store: Store,
  { SITE_ID }: Pick<LeadInfo, 'SITE_ID'>,
  given: Partial<KrfSections> = {},
): void {
  forms(store).set(SITE_ID, { ...SAMPLE_KRF, ...given });
}

export const krf: Area = {
  operations: {
    'POST /api/main/GET_KRF': ({ store, body }) =>
      ok([forms(store).get(filterOf(body as object)['SITE_ID'] ?? '') ?? []].flat()),

    'POST /api/main/ADD_KRF': ({ store, user, body }) => {
      const record = body as KrfRecord;
      const siteId = String(record.SITE_ID);
      if (!forms(store).has(siteId))
        changeLead(store, user, siteId, { LAST_UPDATE_ACTIVITY: 'KRF', LAST_UPDATED_BY: record.PCODE });
      forms(store).set(siteId, record);
      return ok('KRF saved');
    },
  },
};
