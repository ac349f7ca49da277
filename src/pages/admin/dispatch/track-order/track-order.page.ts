import { plannedScreen } from '@components/state/planned-screen';

export const DispatchtrackorderPage = plannedScreen('DispatchtrackorderPage');
