import { plannedScreen } from '@components/state/planned-screen';

export const InstallationPage = plannedScreen('InstallationPage');
