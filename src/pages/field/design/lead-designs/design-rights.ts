import { projectStageList } from '@services/design-platform/design-projects';
import type { LeadInfo, Stage } from '@services/records/lead';

export interface Viewer {
  designation: string;
  isAdmin: boolean;
}

/** While other teams check the order, a design is added only to a lead that has none. */
const REVIEW_STAGES: readonly Stage[] = ['D&O_APPROVAL', 'HO_TECH_CHECK', 'ORDER_LOGGING'];
const LATE_DESIGN_STAGES: readonly Stage[] = ['BOOK_KITCHEN', ...REVIEW_STAGES];
/** From here on only an administrator holds the lead. */
const ORDERED_STAGES: readonly Stage[] = ['ORDER_LOG', 'DISPATCH', 'INSTALLATION', 'SITE_CLOSURE'];

export const isDesigner = ({ designation }: Viewer) => designation.includes('DESIGNER');
export const mayDesign = (viewer: Viewer) => isDesigner(viewer) || viewer.isAdmin;

export function holdsLead({ CURRENT_STAGE, OWNER_GROUP }: LeadInfo, viewer: Viewer): boolean {
  if (viewer.isAdmin) return true;
  if (ORDERED_STAGES.includes(CURRENT_STAGE)) return false;
  return OWNER_GROUP === 'RM' || (OWNER_GROUP === 'DESIGNER' && isDesigner(viewer));
}

/** Anybody else sees the finalized design alone. */
export function seesAllDesigns({ CURRENT_STAGE }: LeadInfo, viewer: Viewer): boolean {
  if (projectStageList.includes(CURRENT_STAGE)) return viewer.designation !== 'ZOREZ_CVT';
  return LATE_DESIGN_STAGES.includes(CURRENT_STAGE) && isDesigner(viewer);
}

export function mayAddDesign({ CURRENT_STAGE }: LeadInfo, viewer: Viewer, hasDesigns: boolean): boolean {
  if (hasDesigns && REVIEW_STAGES.includes(CURRENT_STAGE)) return false;
  return mayDesign(viewer) && [...projectStageList, ...LATE_DESIGN_STAGES].includes(CURRENT_STAGE);
}
