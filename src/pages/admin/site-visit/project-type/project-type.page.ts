import { plannedScreen } from '@components/state/planned-screen';

export const ProjectTypePage = plannedScreen('ProjectTypePage');
