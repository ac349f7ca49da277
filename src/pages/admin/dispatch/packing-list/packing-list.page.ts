import { plannedScreen } from '@components/state/planned-screen';

export const PackingListPage = plannedScreen('PackingListPage');
