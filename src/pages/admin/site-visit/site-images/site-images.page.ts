import { plannedScreen } from '@components/state/planned-screen';

export const SiteImagesPage = plannedScreen('SiteImagesPage');
