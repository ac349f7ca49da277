import { plannedScreen } from '@components/state/planned-screen';

export const DesignPage = plannedScreen('DesignPage');
