import type { AreaName } from '@services/navigation/navigation';
import { DESK_MEMBERS, DNO_USERS, isOneOf, SUPERVISORS } from '@services/session/designations';

interface FirstScreen {
  designations: readonly string[];
  screen: AreaName;
  /** Whether there are role access and a side menu. The desks have neither, as they work from one list. */
  hasMenu: boolean;
}

const FIRST_SCREENS: FirstScreen[] = [
  {
    screen: 'DashboardPage',
    hasMenu: true,
    designations: ['DESIGNER', 'OLD_ZAZA_DESIGNER', ...SUPERVISORS, ...DNO_USERS],
  },
  { screen: 'LeadCaptureListPage', hasMenu: true, designations: ['ADMIN', 'ZOREZ_DESIGNER', 'RM'] },
  { screen: 'CvtLeadsListPage', hasMenu: true, designations: ['ZOREZ_CVT'] },
  { screen: 'OlDeskListPage', hasMenu: false, designations: DESK_MEMBERS.OL },
  { screen: 'MiscOrderDeskListPage', hasMenu: false, designations: ['MISC_ORDER_LOGGER'] },
  { screen: 'DcDeskListPage', hasMenu: false, designations: DESK_MEMBERS.DC },
  { screen: 'TcDeskListPage', hasMenu: false, designations: DESK_MEMBERS.TC },
];

export function firstScreenOf(designation: string): FirstScreen | undefined {
  return FIRST_SCREENS.find(({ designations }) => isOneOf(designation, designations));
}
