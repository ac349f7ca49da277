import { plannedScreen } from '@components/state/planned-screen';

export const SalesOrderNumbersPage = plannedScreen('SalesOrderNumbersPage');
