import { plannedScreen } from '@components/state/planned-screen';

export const DesigndetailviewPage = plannedScreen('DesigndetailviewPage');
