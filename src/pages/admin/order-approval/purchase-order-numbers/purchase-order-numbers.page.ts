import { plannedScreen } from '@components/state/planned-screen';

export const PurchaseOrderNumbersPage = plannedScreen('PurchaseOrderNumbersPage');
