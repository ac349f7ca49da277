import { plannedScreen } from '@components/state/planned-screen';

export const SiteClosureUploadImagePage = plannedScreen('SiteClosureUploadImagePage');
