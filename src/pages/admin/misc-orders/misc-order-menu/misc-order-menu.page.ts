import { plannedScreen } from '@components/state/planned-screen';

export const MiscOrderingMenuPage = plannedScreen('MiscOrderingMenuPage');
