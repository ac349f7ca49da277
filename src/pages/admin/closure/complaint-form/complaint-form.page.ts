import { plannedScreen } from '@components/state/planned-screen';

export const ComplaintformPage = plannedScreen('ComplaintformPage');
