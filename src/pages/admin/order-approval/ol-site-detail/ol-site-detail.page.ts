import { plannedScreen } from '@components/state/planned-screen';

export const OlSiteDetailPage = plannedScreen('OlSiteDetailPage');
