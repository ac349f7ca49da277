import { plannedScreen } from '@components/state/planned-screen';

export const SitereadinessformPage = plannedScreen('SitereadinessformPage');
