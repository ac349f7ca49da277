import { plannedScreen } from '@components/state/planned-screen';

export const DcValidationRequestPage = plannedScreen('DcValidationRequestPage');
