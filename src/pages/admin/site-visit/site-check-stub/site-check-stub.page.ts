import { plannedScreen } from '@components/state/planned-screen';

export const SiteCheckStubPage = plannedScreen('SiteCheckStubPage');
