import { projectStageList } from '@services/design-platform/design-projects';
import type { Viewer } from '@services/records/documents/document-rights';
import type { LeadInfo, Stage } from '@services/records/leads/lead';

/** The stages in which others check the order. Only a lead without designs can still get one then. */
const REVIEW_STAGES: readonly Stage[] = ['D&O_APPROVAL', 'HO_TECH_CHECK', 'ORDER_LOGGING'];
const LATE_DESIGN_STAGES: readonly Stage[] = ['BOOK_KITCHEN', ...REVIEW_STAGES];

export const isDesigner = (viewer: Viewer) => viewer.DESIGNATION().includes('DESIGNER');
export const mayDesign = (viewer: Viewer) => isDesigner(viewer) || viewer.ISADMIN();

/** Whether the viewer sees all designs of the lead, or only the finalized one. */
export function seesAllDesigns({ CURRENT_STAGE }: LeadInfo, viewer: Viewer): boolean {
  if (projectStageList.includes(CURRENT_STAGE)) return viewer.DESIGNATION() !== 'ZOREZ_CVT';
  return LATE_DESIGN_STAGES.includes(CURRENT_STAGE) && isDesigner(viewer);
}

export function mayAddDesign({ CURRENT_STAGE }: LeadInfo, viewer: Viewer, hasDesigns: boolean): boolean {
  if (hasDesigns && REVIEW_STAGES.includes(CURRENT_STAGE)) return false;
  return mayDesign(viewer) && [...projectStageList, ...LATE_DESIGN_STAGES].includes(CURRENT_STAGE);
}
