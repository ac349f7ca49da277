import { plannedScreen } from '@components/state/planned-screen';

export const PaymentCollectionMenuPage = plannedScreen('PaymentCollectionMenuPage');
