import { plannedScreen } from '@components/state/planned-screen';

export const MyPlannerPage = plannedScreen('MyPlannerPage');
