import { plannedScreen } from '@components/state/planned-screen';

export const CreatecarpentervisitPage = plannedScreen('CreatecarpentervisitPage');
