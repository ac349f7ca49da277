import { plannedScreen } from '@components/state/planned-screen';

export const EditMiscOrderDetailPage = plannedScreen('EditMiscOrderDetailPage');
