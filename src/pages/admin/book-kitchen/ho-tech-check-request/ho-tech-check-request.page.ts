import { plannedScreen } from '@components/state/planned-screen';

export const HoTechCheckRequestPage = plannedScreen('HoTechCheckRequestPage');
