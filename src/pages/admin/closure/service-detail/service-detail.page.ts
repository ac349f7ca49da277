import { plannedScreen } from '@components/state/planned-screen';

export const ServicesandfeedbackPage = plannedScreen('ServicesandfeedbackPage');
