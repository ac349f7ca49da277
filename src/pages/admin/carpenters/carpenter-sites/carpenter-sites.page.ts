import { plannedScreen } from '@components/state/planned-screen';

export const CarpenterSitesPage = plannedScreen('CarpenterSitesPage');
