import { plannedScreen } from '@components/state/planned-screen';

export const MiscOrderDispatchListPage = plannedScreen('MiscOrderDispatchListPage');
