import { plannedScreen } from '@components/state/planned-screen';

export const MainOrderDispatchListPage = plannedScreen('MainOrderDispatchListPage');
