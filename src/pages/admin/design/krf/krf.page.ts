import { plannedScreen } from '@components/state/planned-screen';

export const KrfPage = plannedScreen('KrfPage');
