import { plannedScreen } from '@components/state/planned-screen';

export const TechCheckChoicePage = plannedScreen('TechCheckChoicePage');
