import { plannedScreen } from '@components/state/planned-screen';

export const CustomerToDealerPaymentPage = plannedScreen('CustomerToDealerPaymentPage');
