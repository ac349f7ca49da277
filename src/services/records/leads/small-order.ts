import type { LeadInfo } from './lead';

/**
 * Whether a lead is a small order, which needs only few of a stage's entries. The saved project type counts,
 * not one that is only chosen in a form.
 */
export const isProjectTypeSmall = (lead?: LeadInfo) => lead?.PROJECT_TYPE?.toLowerCase() === 'small order';
