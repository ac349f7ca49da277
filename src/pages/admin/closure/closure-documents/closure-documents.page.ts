import { plannedScreen } from '@components/state/planned-screen';

export const SiteClosureUploadDocumentPage = plannedScreen('SiteClosureUploadDocumentPage');
