import { format, subHours } from 'date-fns';
import type { NotificationRecord } from '../../../../src/services/records/home/notification.ts';
import { seedLead } from '../../../seed/leads.ts';
import { notificationBy } from '../../../seed/notifications.ts';
import { DEALERS } from '../../../seed/users.ts';
import type { Store, StoredNotification } from '../../../store/store.ts';
import { addNotification } from '../../home/notifications.ts';
import type { StoredSite } from './rows.ts';

/** A step's name, if need be with further members in which its history row differs from the site. */
export type SeedStep = string | (Partial<StoredSite> & { LAST_UPDATE_ACTIVITY: string });

const hoursAgo = (hours: number) => format(subHours(new Date(), hours), 'yyyy-MM-dd HH:mm:ss');

/**
 * Adds a site that the administrator may change, at the top of its list: by default a "Modular" one at DL002,
 * with the `OWNER` "" in the group "DESIGNER". Each step, oldest first, adds a row to its history. Members
 * that a step names go into that row only, and not into the site.
 *
 * `seedSite(store, { CURRENT_STAGE: 'DESIGN' }, [{ LAST_UPDATE_ACTIVITY: 'DC_VALIDATION', OWNER: 'DC' }, 'DC_REFER_BACK'])`
 */
export function seedSite(store: Store, fields: Partial<StoredSite> = {}, steps: SeedStep[] = []): StoredSite {
  const site = seedLead(store, {
    AGENT_CODE: 'DL002',
    OWNER: '',
    OWNER_GROUP: 'DESIGNER',
    PROJECT_TYPE: 'Modular',
    UPDATION_DATE: hoursAgo(steps.length + 1),
    ...fields,
  });
  Object.assign(store.customers.get(site.CUST_ID) ?? {}, { PINCODE: DEALERS[site.AGENT_CODE]?.pincode });

  steps.forEach((step, index) => {
    const row = typeof step === 'string' ? { LAST_UPDATE_ACTIVITY: step } : step;
    site.LAST_UPDATE_ACTIVITY = row.LAST_UPDATE_ACTIVITY;
    site.UPDATION_DATE = hoursAgo(steps.length - index);
    store.history.push({ ...site, ...row });
  });
  return site;
}

/**
 * Gives a site an unread "Focused" notification, whose card opens the list of the site's stage. An
 * administrator sees the notifications for all designations.
 */
export function seedNotification(
  store: Store,
  site: StoredSite,
  to = 'DESIGNER',
  { from = 'MANAGER_OPERATIONS', ...given }: Partial<NotificationRecord> & { from?: string } = {},
): StoredNotification {
  const author = store.users.find(({ DESIGNATION }) => DESIGNATION === from);
  if (!author) throw new Error(`No user is a ${from}`);
  const record = notificationBy(author, site, { NOTIFICATION_SENT_TO_DESIGNATION: to, ...given });
  return addNotification(store, record);
}
