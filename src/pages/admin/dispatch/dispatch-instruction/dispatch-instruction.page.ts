import { plannedScreen } from '@components/state/planned-screen';

export const DispatchinstructionPage = plannedScreen('DispatchinstructionPage');
