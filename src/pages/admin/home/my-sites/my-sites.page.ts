import { plannedScreen } from '@components/state/planned-screen';

export const HomePage = plannedScreen('HomePage');
