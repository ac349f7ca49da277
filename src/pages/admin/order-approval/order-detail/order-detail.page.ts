import { plannedScreen } from '@components/state/planned-screen';

export const OrderdetailPage = plannedScreen('OrderdetailPage');
