import { plannedScreen } from '@components/state/planned-screen';

export const CollectBookingAmountPage = plannedScreen('CollectBookingAmountPage');
