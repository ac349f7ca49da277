import { plannedScreen } from '@components/state/planned-screen';

export const DnoSitesPage = plannedScreen('DnoSitesPage');
