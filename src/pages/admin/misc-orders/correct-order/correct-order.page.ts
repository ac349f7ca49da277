import { plannedScreen } from '@components/state/planned-screen';

export const EditMiscorderingdetailPage = plannedScreen('EditMiscorderingdetailPage');
