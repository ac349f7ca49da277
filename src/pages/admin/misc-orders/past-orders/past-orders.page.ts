import { plannedScreen } from '@components/state/planned-screen';

export const MiscOrdersOfSitePage = plannedScreen('MiscOrdersOfSitePage');
