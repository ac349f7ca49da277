import { plannedScreen } from '@components/state/planned-screen';

export const DealerPaymentPage = plannedScreen('DealerPaymentPage');
