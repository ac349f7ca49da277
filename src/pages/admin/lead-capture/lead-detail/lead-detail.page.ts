import { plannedScreen } from '@components/state/planned-screen';

export const LeadcapturedetailPage = plannedScreen('LeadcapturedetailPage');
