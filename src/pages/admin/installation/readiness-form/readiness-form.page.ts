import { plannedScreen } from '@components/state/planned-screen';

export const SitereadinessPage = plannedScreen('SitereadinessPage');
