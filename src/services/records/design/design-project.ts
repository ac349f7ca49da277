import type { LeadInfo } from '../leads/lead';

/** The platform writes its flags as true and false, or as 1 and 0. */
export type PlatformFlag = boolean | number;

/** The brand of the full-home designs, as a lead's source and as a project's line of business. */
export const BRAND = 'ZOREZ';

/** A design on the design platform. A lead has any number of them, and at most one is finalized. */
export interface DesignProject {
  id: string;
  name: string;
  notes?: string | null;
  imageUrl?: string;
  isFinalized: boolean;
  isLocked?: PlatformFlag;
  createdOn: string;
  /** The designer's user id. */
  pCode: string;
  /** The planner's distribution: "Nestil" or "KaviNestil". */
  appDistribution: string;
  /** The lead's `SITE_ID`. */
  customerId: string;
  dealerCode: string;
  /** The line of business. */
  lob: string;
}

/** Makes the flags true or false. An absent `isLocked` stays absent: such a design is neither locked nor unlocked. */
export function readProject(project: DesignProject): DesignProject {
  const { isFinalized, isLocked } = project;
  return {
    ...project,
    isFinalized: Number(isFinalized) === 1,
    isLocked: isLocked == null ? undefined : Number(isLocked) === 1,
  };
}

export interface ProjectListReply {
  projects?: DesignProject[] | null;
  /** Means nothing when there are no projects. */
  pagination?: { totalCount: number };
}

export interface FinalizedProjectInfo {
  project: DesignProject | null;
  isFullHomeDesign: boolean;
}

export interface PlannerCustomerInfo {
  leadID: string;
  name?: string;
  email?: string;
  phoneNumber: string;
  address?: string;
}

export function plannerCustomerInfo(lead: LeadInfo): PlannerCustomerInfo {
  const { SITE_ID, CUSTOMER_NAME, EMAIL, CUST_ID, ADDRESS } = lead;
  return { leadID: SITE_ID, name: CUSTOMER_NAME, email: EMAIL, phoneNumber: CUST_ID, address: ADDRESS };
}

export interface ProjectCopyRequest {
  name: string;
  notes: string;
  dealerCode: string;
  customerInfo: PlannerCustomerInfo;
}

/** A picture that the platform has made of a design. */
export interface ProjectMediaItem {
  name: string;
  typeMediaID: number | string;
  url: string;
  /** Not from the platform: the view that the user has tagged it as, for a quotation. */
  selectedTag?: string;
}

export interface ProjectMediaReply {
  status?: PlatformFlag;
  media?: ProjectMediaItem[];
}

export const isHQRender = ({ name, typeMediaID }: ProjectMediaItem) =>
  name === 'HQ rendering' || Number(typeMediaID) === 2;

export const is2DPlan = ({ name, typeMediaID }: ProjectMediaItem) =>
  name === '2D plans' || Number(typeMediaID) === 4;

/** How the render viewer was closed. */
export interface RenderSelectionResult {
  from: 'showRenders' | 'selectRenders' | 'skip';
  /** The tagged pictures; empty after a skip, and absent when the viewer was merely closed. */
  selectedViewsList?: ProjectMediaItem[];
}

export interface TechCheckCabinet {
  cabinetType: string;
  status: PlatformFlag;
  errors?: string[];
}

export interface TechCheckProduct {
  productType: string;
  status: PlatformFlag;
  cabinetType?: TechCheckCabinet[];
}

/** The body of a failed call. */
export interface PlatformErrorReply {
  status: false;
  type?: string;
  message?: string;
}

export interface NeedMappingQuestionnaire {
  questions: { id: number; question: string }[];
  answers: {
    id: number;
    questionId: number;
    actualValue: string;
    displayValue: string;
    imgUrl?: string;
    /** Absent on an answer that ends the questionnaire. */
    nextQuestionId?: number;
  }[];
  /** Each row allows one answer to the child question, after the given answer to its parent. */
  questionAnswerDependencies: {
    parentQuestionId: number;
    parentAnswerId: number;
    childQuestionId: number;
    answerId: number;
  }[];
}
