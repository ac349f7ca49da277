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

/** Shown in a browser in place of the chat icon, so that people can dial the number on a phone. */
const PHONE_NUMBER: ListField = { label: 'Phone Number', key: 'MOBILE_NUMBER_PRIMARY' };

/** How the dashboard shows the leads that its search has found: as cards, on a phone and in a browser. */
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
