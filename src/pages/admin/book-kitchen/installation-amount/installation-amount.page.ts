import { plannedScreen } from '@components/state/planned-screen';

export const CollectInstallationAmountPage = plannedScreen('CollectInstallationAmountPage');
