import { plannedScreen } from '@components/state/planned-screen';

export const QueriesPage = plannedScreen('QueriesPage');
