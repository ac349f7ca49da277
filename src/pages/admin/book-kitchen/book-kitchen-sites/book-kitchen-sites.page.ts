import { plannedScreen } from '@components/state/planned-screen';

export const BookkitchenPage = plannedScreen('BookkitchenPage');
