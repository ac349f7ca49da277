import { plannedScreen } from '@components/state/planned-screen';

export const NotificationPage = plannedScreen('NotificationPage');
