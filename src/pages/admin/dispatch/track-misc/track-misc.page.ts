import { plannedScreen } from '@components/state/planned-screen';

export const TrackmiscPage = plannedScreen('TrackmiscPage');
