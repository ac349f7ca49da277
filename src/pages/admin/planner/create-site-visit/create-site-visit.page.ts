import { plannedScreen } from '@components/state/planned-screen';

export const CreatesitevisitPage = plannedScreen('CreatesitevisitPage');
