import type { PlannerCustomerInfo } from './design-project';

export type PlannerMode = 'lead_scratch' | 'lead_needMapping' | 'auto_proposal' | 'lead_existingProject';

export type CustomerDetails = Omit<PlannerCustomerInfo, 'leadID'>;

/** A window message between the app and the planner, in either direction. */
export interface PlannerFrameMessage {
  event: string;
  content?: object;
}

/** The content of "ProjectSavingSucceeded". */
export interface SavedDesign {
  projectID: string;
  ProjectName: string;
  ProjectDesc?: string;
}

export interface ProjectCreateRequest {
  id: string;
  name: string;
  notes?: string;
  dealerCode: string;
  appDistribution: string;
  customerInfo: PlannerCustomerInfo;
}

/** Codes of the planner's material catalogue. */
export interface FurnitureStyle {
  door_material: string;
  carcass_material: string;
  doorFrontColor: string;
}

export type AutoProposalData = ReturnType<typeof autoProposalData>;

/** The planner's setup for a design that it proposes itself. */
export function autoProposalData(size: string, layout: string, furnitureStyle: FurnitureStyle) {
  return {
    styleVersion: 2,
    linearStyle: {},
    furnitureStyle,
    applyStyle: true,
    name: 'myKitchen',
    designFromScratch: false,
    templateTags: [{ required: [size, layout] }],
    nbMaxResultPerGroup: 5,
  };
}

export const PROJECT_LOCKED = 'Project is locked. you cannot save any changes now.!!';
export const NO_PLANNER = 'Unable to open Planner ,Please try again later.!!';
