import { plannedScreen } from '@components/state/planned-screen';

export const ScheduleSiteVisitPage = plannedScreen('ScheduleSiteVisitPage');
