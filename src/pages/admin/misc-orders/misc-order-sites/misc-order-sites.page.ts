import { plannedScreen } from '@components/state/planned-screen';

export const MiscorderingPage = plannedScreen('MiscorderingPage');
