import { DNO_USERS, isOneOf, SUPERVISORS } from '@services/session/designations';
const FIRST_SCREENS = [
    {
        screen: 'DashboardPage',
        hasMenu: true,
        designations: ['DESIGNER', 'OLD_ZAZA_DESIGNER', ...SUPERVISORS, ...DNO_USERS],
    },
    { screen: 'LeadCaptureListPage', hasMenu: true, designations: ['ADMIN', 'ZOREZ_DESIGNER', 'RM'] },
    { screen: 'CvtLeadsListPage', hasMenu: true, designations: ['ZOREZ_CVT'] },
    {
        screen: 'OlDeskListPage',
        hasMenu: false,
        designations: ['MANAGER_OPERATIONS', 'ORDER_LOGGING_EXECUTIVE', 'SR.ORDER_LOGGING_EXECUTIVE'],
    },
    { screen: 'MiscOrderDeskListPage', hasMenu: false, designations: ['MISC_ORDER_LOGGER'] },
    { screen: 'DcDeskListPage', hasMenu: false, designations: ['DC_MANAGER', 'DC_DESIGNER'] },
    { screen: 'TcDeskListPage', hasMenu: false, designations: ['TECH_CHECK_MANAGER', 'TECH_CHECK_EXECUTIVE'] },
];
export function firstScreenOf(designation) {
    return FIRST_SCREENS.find(({ designations }) => isOneOf(designation, designations));
}
