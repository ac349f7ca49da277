import { plannedScreen } from '@components/state/planned-screen';

export const DispatchDetailsPage = plannedScreen('DispatchDetailsPage');
