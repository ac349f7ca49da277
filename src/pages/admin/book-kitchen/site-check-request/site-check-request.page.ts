import { plannedScreen } from '@components/state/planned-screen';

export const SiteCheckRequestPage = plannedScreen('SiteCheckRequestPage');
