import { plannedScreen } from '@components/state/planned-screen';

export const ServicesPage = plannedScreen('ServicesPage');
