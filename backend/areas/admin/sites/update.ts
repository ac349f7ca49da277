import type { LeadInfo } from '../../../../src/services/records/leads/lead.ts';
import { changeLead } from '../../../store/leads.ts';
import type { Store } from '../../../store/store.ts';
import type { User } from '../../../store/users.ts';

/** Members that are never stored. In most steps, `AGENT_CODE` names the sender, not the site's dealer. */
const NEVER_TAKEN = ['APP_ID', 'APP_VERSION', 'PCODE', 'AGENT_CODE'];
const TAKEN_WHEN_EMPTY = ['OWNER', 'FINISH_TYPE_OTHER'];

/** Steps send days with dashes, with slashes, or as eight or fourteen digits. They are kept with dashes. */
const asDay = (text: string) => text.replace(/^(\d{4})\/?(\d\d)\/?(\d\d)(\d{6})?$/, '$1-$2-$3');

/**
 * Stores an update of the administrator build, which sends the whole site. Most members keep their stored
 * value if they are sent empty.
 */
export function updateSite(store: Store, user: User, record: Record<string, unknown>): LeadInfo {
  const changes: Record<string, unknown> = {};
  for (const [member, value] of Object.entries(record)) {
    if (NEVER_TAKEN.includes(member)) continue;
    if (value === '' || value === 'null' || value === null) {
      if (TAKEN_WHEN_EMPTY.includes(member)) changes[member] = '';
    } else changes[member] = member.endsWith('_DATE') && typeof value === 'string' ? asDay(value) : value;
  }
  return changeLead(store, user, record.SITE_ID as string, changes);
}
