import { plannedScreen } from '@components/state/planned-screen';

export const CreateLeadFormPage = plannedScreen('CreateLeadFormPage');
