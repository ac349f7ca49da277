import { plannedScreen } from '@components/state/planned-screen';

export const FinishTypeModalPage = plannedScreen('FinishTypeModalPage');
