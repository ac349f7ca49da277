import type { MiscDeskRow } from '@services/records/misc-orders/misc-desk-row';

export interface Notice {
  LAST_ACTION_PERFORMED: string;
  /** If a step asks for a reason, even an empty one makes the supervisor's notice a "Focused" one. */
  reason?: string;
}

/** The notifications about a step of the logger. `designer` is the designation of the lead's designer. */
export function noticesOf(row: MiscDeskRow, { LAST_ACTION_PERFORMED, reason }: Notice, designer: string) {
  const notice = {
    LAST_ACTION_PERFORMED,
    APP_NAME: 'ZIVAV',
    NOTIFICATION_REMARK: reason ?? '',
    NOTIFICATION_SENT_FROM_DESIGNATION: 'MISC_ORDER_LOGGER',
    NOTIFICATION_SENT_FROM_NAME: row.SUPERVISOR_NAME ?? '',
    NOTIFICATON_SENT_TO: row.DEALER_CODE || row.AGENT_CODE,
  };
  const forInformation = {
    ...notice,
    CREATED_BY: row.CREATED_BY ?? '',
    NOTIFICATION_TYPE: 'Others',
  } as const;
  return [
    { ...forInformation, NOTIFICATION_SENT_TO_DESIGNATION: designer },
    { ...forInformation, NOTIFICATION_SENT_TO_DESIGNATION: 'DNO' },
    {
      ...notice,
      NOTIFICATION_SENT_TO_DESIGNATION: 'SUPERVISOR',
      NOTIFICATION_TYPE: reason === undefined ? 'Others' : 'Focused',
    } as const,
  ];
}
