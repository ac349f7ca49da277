import { plannedScreen } from '@components/state/planned-screen';

export const SitevisitdetailPage = plannedScreen('SitevisitdetailPage');
