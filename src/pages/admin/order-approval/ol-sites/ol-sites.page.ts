import { plannedScreen } from '@components/state/planned-screen';

export const OlSitesPage = plannedScreen('OlSitesPage');
