import { plannedScreen } from '@components/state/planned-screen';

export const DispatchPage = plannedScreen('DispatchPage');
