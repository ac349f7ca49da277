import { plannedScreen } from '@components/state/planned-screen';

export const CarpentervisitplannerPage = plannedScreen('CarpentervisitplannerPage');
