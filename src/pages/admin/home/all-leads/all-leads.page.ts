import { plannedScreen } from '@components/state/planned-screen';

export const AllLeadsPage = plannedScreen('AllLeadsPage');
