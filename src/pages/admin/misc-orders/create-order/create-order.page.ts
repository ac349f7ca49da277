import { plannedScreen } from '@components/state/planned-screen';

export const MiscorderingdetailPage = plannedScreen('MiscorderingdetailPage');
