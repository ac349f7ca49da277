import type { LeadActions } from '@components/leads/lead-list/lead-actions';
import type { CardLayout } from '@components/leads/lead-list/lead-cards.component';
import {
  CLIENT_NAME,
  FINISH_TYPE,
  type ListField,
  PROJECT_TYPE,
  SITE_ID,
  SOURCE_OF_LEAD,
  SQ_NAME,
} from '@components/leads/lead-list/lead-fields';
import { isPlatformNative } from '@services/device/platform';
import { INSTALLATION_STAGES } from '@services/records/installation/site-work';
import type { Stage } from '@services/records/leads/lead';
import { DESIGNERS, SUPERVISORS } from '@services/session/designations';
import type { UserService } from '@services/session/user.service';

const TOO_FAR_TO_LOSE: Stage[] = [
  'DISPATCH',
  ...INSTALLATION_STAGES,
  'SITE_CLOSURE',
  'IN_SERVICE',
  'CLOSED',
  'CLOSED_SERVICE',
];

/** A browser has no chat icon; it shows the number instead, to be dialled on a phone. */
const PHONE_NUMBER: ListField = { label: 'Phone Number', key: 'MOBILE_NUMBER_PRIMARY' };

/** The leads that the dashboard's search has found are cards in both forms. */
export function searchResults(actions: LeadActions, user: UserService): CardLayout {
  const isDesigner = user.isOneOf(DESIGNERS);
  const isSupervisor = user.isOneOf(SUPERVISORS);
  const lost = actions.lost();
  return {
    fields: [
      CLIENT_NAME,
      SQ_NAME,
      ...(isPlatformNative ? [] : [PHONE_NUMBER]),
      PROJECT_TYPE,
      SITE_ID,
      ...(isDesigner ? [SOURCE_OF_LEAD] : []),
      ...(isSupervisor ? [FINISH_TYPE] : []),
    ],
    actions: [
      ...(isPlatformNative ? [actions.chat] : []),
      actions.call,
      ...(isSupervisor ? [actions.favourite] : []),
      {
        ...lost,
        look: (row) =>
          isDesigner && !TOO_FAR_TO_LOSE.includes(row.CURRENT_STAGE) ? lost.look(row) : undefined,
      },
    ],
    hidesOverdue: true,
  };
}
