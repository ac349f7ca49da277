import { plannedScreen } from '@components/state/planned-screen';

export const DispatchdetailviewPage = plannedScreen('DispatchdetailviewPage');
