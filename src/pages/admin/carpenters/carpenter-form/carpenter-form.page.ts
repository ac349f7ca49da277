import { plannedScreen } from '@components/state/planned-screen';

export const IdProofUploadPage = plannedScreen('IdProofUploadPage');
