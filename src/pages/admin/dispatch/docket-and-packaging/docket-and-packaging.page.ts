import { plannedScreen } from '@components/state/planned-screen';

export const ShowdispatchdetilaPage = plannedScreen('ShowdispatchdetilaPage');
