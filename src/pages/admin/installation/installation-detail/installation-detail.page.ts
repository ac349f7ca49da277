import { plannedScreen } from '@components/state/planned-screen';

export const InstallationdetailPage = plannedScreen('InstallationdetailPage');
