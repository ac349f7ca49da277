import { plannedScreen } from '@components/state/planned-screen';

export const MainCarpenterPage = plannedScreen('MainCarpenterPage');
