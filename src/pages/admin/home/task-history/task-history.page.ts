import { plannedScreen } from '@components/state/planned-screen';

export const TaskHistoryPage = plannedScreen('TaskHistoryPage');
