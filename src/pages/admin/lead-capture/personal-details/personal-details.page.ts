import { plannedScreen } from '@components/state/planned-screen';

export const PersonalDetailsPage = plannedScreen('PersonalDetailsPage');
