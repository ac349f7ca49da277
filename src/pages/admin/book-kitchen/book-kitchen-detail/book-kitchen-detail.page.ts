import { plannedScreen } from '@components/state/planned-screen';

export const BookkitchendetailPage = plannedScreen('BookkitchendetailPage');
