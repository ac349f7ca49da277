import { optional, record, text, type ValueOf } from '../../requests/reader.ts';

/**
 * Tells the people with one designation at the lead's dealer about a step. The keys are the service's own,
 * with one spelling mistake.
 */
export interface NotificationRecord {
  SITE_ID: string | number;
  /** The lead's stage after the step. */
  CURRENT_STAGE: string;
  CUSTOMER_NAME: string;
  APP_NAME: string;
  NOTIFICATION_SENT_FROM_DESIGNATION: string;
  NOTIFICATION_SENT_FROM_ID: string;
  NOTIFICATION_SENT_FROM_NAME: string;
  NOTIFICATION_SENT_TO_DESIGNATION: string;
  /** The lead's dealer code. */
  NOTIFICATON_SENT_TO: string;
  /** The sentence shown for the step. */
  LAST_ACTION_PERFORMED: string;
  NOTIFICATION_REMARK: string;
  WHEN_NOTIFICATION_READ: string;
  NOTIFICATION_STATUS: 'New' | 'Read';
  NOTIFICATION_TYPE: 'Focused' | 'Others' | 'Query';
  CREATED_BY: string;
}

/** A notification as its reader gets it. */
export const notification = record({
  NOTIFICATION_ID: text,
  /** "UNREAD"; anything else counts as read. */
  NOTIFICATION_VIEWED: text,
  NOTIFY_MESSAGE: text,
  CREATED_AT: optional(text),
  SITE_ID: text,
  AGENT_CODE: text,
  /** Where the lead is now, which may be further on than the message says. */
  CURRENT_STAGE: text,
});

export type NotificationItem = ValueOf<typeof notification>;
