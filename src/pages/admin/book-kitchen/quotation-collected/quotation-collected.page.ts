import { plannedScreen } from '@components/state/planned-screen';

export const QuotationCollectedPage = plannedScreen('QuotationCollectedPage');
