import { plannedScreen } from '@components/state/planned-screen';

export const SiteWorkEntryPage = plannedScreen('SiteWorkEntryPage');
