import { plannedScreen } from '@components/state/planned-screen';

export const FollowUpDatePage = plannedScreen('FollowUpDatePage');
