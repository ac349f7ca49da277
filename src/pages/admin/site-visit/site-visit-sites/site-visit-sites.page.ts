import { plannedScreen } from '@components/state/planned-screen';

export const SiteVisitSitesPage = plannedScreen('SiteVisitSitesPage');
