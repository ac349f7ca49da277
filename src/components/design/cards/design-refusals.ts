import { isPlatformNative } from '@services/device/platform';
import type { DesignProject } from '@services/records/design/design-project';
import { holdsLead, onlyOversees, type Viewer } from '@services/records/documents/document-rights';
import type { LeadInfo } from '@services/records/leads/lead';
import { type Check, firstFailure } from '@services/writes/submitter';
import { PENDING_WITH_DC } from '../dc-state';
import { PLANNER_NEEDS_BROWSER } from '../planner/planner-opener';
import type { DesignHost } from './design-host';
import { isDesigner, mayDesign } from './design-rights';

export interface Situation {
  viewer: Viewer;
  lead: LeadInfo | undefined;
  isFullHomeDesign?: boolean;
}

/** Whether others, mostly the design centre, hold the lead in the design stage and check its designs. */
const isWithDesignCentre = ({ lead, viewer }: Situation) =>
  lead?.CURRENT_STAGE === 'DESIGN' && !holdsLead(lead, viewer);

const FULL_HOME_LOCK = 'Full Home designs cannot be Locked/Unlocked from Zivav App.Please use Kalto App.!!';

/** Why the planner can't be opened, for a new design or an existing one. */
export function plannerRefusal(now: Situation): string | undefined {
  return firstFailure([
    [
      !(now.isFullHomeDesign && isDesigner(now.viewer)),
      'Full Home designs cannot be open from Zivav App.Please use Kalto App.!!',
    ],
    [!isPlatformNative, PLANNER_NEEDS_BROWSER],
    [!isWithDesignCentre(now), PENDING_WITH_DC],
  ]);
}

/** The conditions of each action on a lead's designs. The user is told the first one that isn't met. */
export function designRefusals(situation: () => Situation): DesignHost['refusals'] {
  const unless = (checks: (now: Situation, project: DesignProject) => Check[]) => (project: DesignProject) =>
    firstFailure(checks(situation(), project));

  // prettier-ignore
  return {
    openPlanner: () => plannerRefusal(situation()),
    finalizeProject: unless((now) => [
      [mayDesign(now.viewer), 'You do not have the authorization to finalize the design.!!'],
      [!isWithDesignCentre(now), PENDING_WITH_DC],
      [!now.isFullHomeDesign, 'Full Home designs cannot be finalized from Zivav App.Please use Kalto App!!.'],
    ]),
    downloadQuotation: unless((now) => [
      [!(now.isFullHomeDesign && isDesigner(now.viewer)), 'Full Home designs Quotation can not be downloaded from Zivav App.Please use Kalto App.!!'],
    ]),
    deleteProject: unless((now, { isFinalized }) => [
      [!now.isFullHomeDesign, 'Full Home designs cannot be deleted from Zivav app.Please use Kalto app.!!'],
      [!isWithDesignCentre(now), 'Site is pending with DC.You cannot Delete the project now.!!'],
      [!onlyOversees(now.viewer), 'You do not have the authorization to delete the design.!!'],
      [!isFinalized, "Finalized design can't be deleted.!"],
    ]),
    copyProject: unless((now) => [
      [mayDesign(now.viewer), 'You do not have the authorization to copy the design to another lead.!!'],
      [!now.isFullHomeDesign, 'Full Home designs cannot be copied to another Zivav Site ID.!!'],
    ]),
    lockProject: unless((now, { isLocked }) => [
      [!now.isFullHomeDesign, FULL_HOME_LOCK],
      [isLocked === false, 'Project is already in locked to prevent any editing.'],
    ]),
    unlockProject: unless((now, { isLocked }) => [
      [!now.isFullHomeDesign, FULL_HOME_LOCK],
      [isLocked === true, 'Project is already unlocked for editing.'],
    ]),
  };
}
