import { plannedScreen } from '@components/state/planned-screen';

export const InstallationJobCardFormPage = plannedScreen('InstallationJobCardFormPage');
