import { plannedScreen } from '@components/state/planned-screen';

export const QualityCheckFormPage = plannedScreen('QualityCheckFormPage');
