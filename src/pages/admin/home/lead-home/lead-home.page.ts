import { plannedScreen } from '@components/state/planned-screen';

export const LeadcapturePage = plannedScreen('LeadcapturePage');
