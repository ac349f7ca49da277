import { plannedScreen } from '@components/state/planned-screen';

export const SiteclosurePage = plannedScreen('SiteclosurePage');
