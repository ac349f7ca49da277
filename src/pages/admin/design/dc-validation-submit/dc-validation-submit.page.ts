import { plannedScreen } from '@components/state/planned-screen';

export const DcValidationSubmitPage = plannedScreen('DcValidationSubmitPage');
