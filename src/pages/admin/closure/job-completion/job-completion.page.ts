import { plannedScreen } from '@components/state/planned-screen';

export const JobcompletionformPage = plannedScreen('JobcompletionformPage');
