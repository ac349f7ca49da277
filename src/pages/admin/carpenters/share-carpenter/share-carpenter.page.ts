import { plannedScreen } from '@components/state/planned-screen';

export const ShareCarpenterPage = plannedScreen('ShareCarpenterPage');
