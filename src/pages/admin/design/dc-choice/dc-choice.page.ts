import { plannedScreen } from '@components/state/planned-screen';

export const DcChoicePage = plannedScreen('DcChoicePage');
