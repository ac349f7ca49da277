import { plannedScreen } from '@components/state/planned-screen';

export const SiteSearchPage = plannedScreen('SiteSearchPage');
