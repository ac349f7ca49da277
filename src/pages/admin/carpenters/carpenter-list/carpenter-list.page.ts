import { plannedScreen } from '@components/state/planned-screen';

export const ManagecarpenterPage = plannedScreen('ManagecarpenterPage');
