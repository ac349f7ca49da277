import { plannedScreen } from '@components/state/planned-screen';

export const DcDocumentsPage = plannedScreen('DcDocumentsPage');
