import { plannedScreen } from '@components/state/planned-screen';

export const SitevisitplannerPage = plannedScreen('SitevisitplannerPage');
