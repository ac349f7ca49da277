import { plannedScreen } from '@components/state/planned-screen';

export const BookKitchenAdvancePage = plannedScreen('BookKitchenAdvancePage');
