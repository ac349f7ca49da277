import { plannedScreen } from '@components/state/planned-screen';

export const AddCrossLeadsPage = plannedScreen('AddCrossLeadsPage');
