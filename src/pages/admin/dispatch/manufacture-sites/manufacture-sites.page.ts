import { plannedScreen } from '@components/state/planned-screen';

export const ManufacturePage = plannedScreen('ManufacturePage');
