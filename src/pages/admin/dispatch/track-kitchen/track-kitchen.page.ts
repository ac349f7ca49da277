import { plannedScreen } from '@components/state/planned-screen';

export const TrackkitchenPage = plannedScreen('TrackkitchenPage');
