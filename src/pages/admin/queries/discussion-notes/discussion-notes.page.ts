import { plannedScreen } from '@components/state/planned-screen';

export const DiscussionNotesPage = plannedScreen('DiscussionNotesPage');
