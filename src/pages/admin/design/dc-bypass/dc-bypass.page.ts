import { plannedScreen } from '@components/state/planned-screen';

export const DcBypassPage = plannedScreen('DcBypassPage');
