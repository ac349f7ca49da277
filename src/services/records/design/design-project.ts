import {
  filled,
  flag,
  id,
  list,
  needed,
  number,
  optional,
  record,
  text,
  type ValueOf,
} from '../../requests/reader.ts';
import type { LeadInfo } from '../leads/lead';

/** The brand of the full-home designs, as a lead's source and as a project's line of business. */
export const BRAND = 'ZOREZ';

const designProject = record({
  id: text,
  name: text,
  notes: optional(text),
  imageUrl: optional(text),
  isFinalized: flag,
  /** Can be absent. Then the design counts neither as locked nor as unlocked. */
  isLocked: optional(flag),
  createdOn: text,
  /** The designer's user id. */
  pCode: text,
  /** The planner's distribution: "Nestil" or "KaviNestil". */
  appDistribution: text,
  /** The lead's `SITE_ID`. */
  customerId: text,
  dealerCode: text,
  /** The line of business. */
  lob: text,
});

/** A design on the design platform. A lead has any number of them, and at most one is finalized. */
export type DesignProject = ValueOf<typeof designProject>;

export const projectList = record({
  projects: list(designProject),
  /** Without projects, its count means nothing. */
  pagination: optional(record({ totalCount: optional(number) })),
});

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

const mediaItem = record({
  name: text,
  typeMediaID: id,
  url: needed(text),
  /** The view that the user has chosen for the picture in a quotation. The platform doesn't know it. */
  selectedTag: optional(text),
});

/** A picture that the platform has made of a design. */
export type ProjectMediaItem = ValueOf<typeof mediaItem>;

export const projectMedia = record({ media: list(mediaItem) });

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

const cabinet = record({ cabinetType: text, status: optional(flag), errors: optional(list(text)) });
const product = record({ productType: text, status: optional(flag), cabinetType: optional(list(cabinet)) });

export type TechCheckCabinet = ValueOf<typeof cabinet>;
export type TechCheckProduct = ValueOf<typeof product>;

export const techCheckReply = record({ techCheckResponse: list(product) });

/** The questionnaire that leads to the planner. It counts as missing unless all three lists have entries. */
export const needMapping = record({
  questions: filled(record({ id: number, question: text })),
  answers: filled(
    record({
      id: number,
      questionId: number,
      actualValue: text,
      displayValue: text,
      imgUrl: optional(text),
      /** Absent on an answer that ends the questionnaire. */
      nextQuestionId: optional(number),
    }),
  ),
  /** Each row allows one answer to the child question, after the given answer to its parent. */
  questionAnswerDependencies: filled(
    record({ parentQuestionId: number, parentAnswerId: number, childQuestionId: number, answerId: number }),
  ),
});

export type NeedMappingQuestionnaire = ValueOf<typeof needMapping>;
