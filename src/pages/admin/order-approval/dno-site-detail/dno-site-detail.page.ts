import { plannedScreen } from '@components/state/planned-screen';

export const DnoSiteDetailPage = plannedScreen('DnoSiteDetailPage');
