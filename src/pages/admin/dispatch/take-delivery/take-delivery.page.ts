import { plannedScreen } from '@components/state/planned-screen';

export const TakedeliveryPage = plannedScreen('TakedeliveryPage');
