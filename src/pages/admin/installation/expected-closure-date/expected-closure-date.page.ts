import { plannedScreen } from '@components/state/planned-screen';

export const ExpectedClosureDatePage = plannedScreen('ExpectedClosureDatePage');
