import { plannedScreen } from '@components/state/planned-screen';

export const SendForDnoApprovalPage = plannedScreen('SendForDnoApprovalPage');
