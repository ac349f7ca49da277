import { plannedScreen } from '@components/state/planned-screen';

export const ManufacturedetailPage = plannedScreen('ManufacturedetailPage');
