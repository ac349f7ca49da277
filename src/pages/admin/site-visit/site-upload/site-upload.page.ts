import { plannedScreen } from '@components/state/planned-screen';

export const SiteUploadPage = plannedScreen('SiteUploadPage');
