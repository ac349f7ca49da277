import { plannedScreen } from '@components/state/planned-screen';

export const SiteworkdetailPage = plannedScreen('SiteworkdetailPage');
