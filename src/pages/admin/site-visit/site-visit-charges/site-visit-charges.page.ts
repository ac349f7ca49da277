import { plannedScreen } from '@components/state/planned-screen';

export const CollectSiteVisitChargesPage = plannedScreen('CollectSiteVisitChargesPage');
