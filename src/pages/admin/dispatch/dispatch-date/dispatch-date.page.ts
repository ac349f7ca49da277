import { plannedScreen } from '@components/state/planned-screen';

export const DispatchDatePage = plannedScreen('DispatchDatePage');
