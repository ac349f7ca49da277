import type { CommentRecord } from '../../src/services/records/documents/comment.ts';
import type { NotificationRecord } from '../../src/services/records/home/notification.ts';
import type { CustomerRecord } from '../../src/services/records/lead-capture/customer.ts';
import type { LeadInfo } from '../../src/services/records/leads/lead.ts';
import type { User } from './users.ts';

export interface StoredNotification extends NotificationRecord {
  NOTIFICATION_ID: string;
  NOTIFICATION_VIEWED: string;
  SITE_ID: string;
  AGENT_CODE: string;
  CREATED_AT: string;
}

/** All that the back end knows. It lives in memory and starts afresh each time. */
export class Store {
  /** The address under which the back end is reached, for the links that it hands out. */
  readonly origin: string;
  users: User[] = [];
  /** The leads, newest first. Read and change them through `store/leads.ts`. */
  leads: LeadInfo[] = [];
  /** Every lead as it stood after each of its steps, oldest first. */
  history: LeadInfo[] = [];
  customers = new Map<string, CustomerRecord>();
  comments: CommentRecord[] = [];
  notifications: StoredNotification[] = [];
  favourites: { userId: string; siteId: string }[] = [];
  /** The stored files, by their path below "/store/". */
  files = new Map<string, Blob>();
  /** What this back end doesn't keep, if a test says so: the time of a lead's last change, or its history. */
  readonly lacks = new Set<'stamps' | 'history'>();

  constructor(origin: string) {
    this.origin = origin;
  }
}

/** Data that only one area uses: `const plans = table(() => [] as Plan[])`, then `plans(store)`. */
export function table<Data>(empty: () => Data): (store: Store) => Data {
  const byStore = new WeakMap<Store, Data>();
  return (store) => {
    if (!byStore.has(store)) byStore.set(store, empty());
    return byStore.get(store) as Data;
  };
}
