import { plannedScreen } from '@components/state/planned-screen';

export const SiteclosureformPage = plannedScreen('SiteclosureformPage');
