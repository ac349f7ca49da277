import type { DesignProject } from '@services/records/design/design-project';
import type { LeadInfo } from '@services/records/leads/lead';
import type { Retriable } from '@services/requests/lookup';
import type { IconName } from '../../ui/icon/icons';

export const ACTION_ICONS = {
  finalizeProject: 'finalized',
  project2DReport: 'documents',
  techCheckError: 'techCheck',
  copyProject: 'copyDesign',
  lockProject: 'locked',
  unlockProject: 'unlocked',
  etoQuotation: 'etoQuotation',
  openPlanner: 'planner',
  downloadQuotation: 'quotation',
  downloadRenders: 'gallery',
  deleteProject: 'delete',
} satisfies Record<string, IconName>;

export type DesignAction = keyof typeof ACTION_ICONS;

/** The names of the actions' buttons, and then messages. A screen can replace any of these texts. */
export const DESIGN_TEXTS = {
  finalizeProject: 'Click to finalized this design',
  project2DReport: 'Download 2D Report',
  techCheckError: 'Show Tech check error and BOM',
  copyProject: 'Copy design to another lead',
  lockProject: 'Lock project',
  unlockProject: 'Unlock project',
  etoQuotation: 'ETO Quotation',
  openPlanner: 'View design in 3D',
  downloadQuotation: 'Download quotation',
  downloadRenders: 'View 2D elevation images and 3D renders',
  deleteProject: 'Delete design',

  menu: 'More actions',
  noNotes: 'No notes attached.',
  noMedia: 'No media found for the given design!',
  mediaFailed: 'Unable to download design media,Please try again later!',
  unlockFailed: 'Unexpected errror occured while unlocking project.Please try again later.!!',
};

/** Gives the text of the toast that refuses an action, or nothing when the action is allowed. */
type Refusal = (project: DesignProject) => string | undefined | Promise<string | undefined>;

/** What a screen with design cards decides about them. */
export interface DesignHost {
  /**
   * The lead that all designs on the screen belong to. Without it, each design names its own lead, and the
   * question before a deletion shows that lead's number.
   */
  lead?: () => LeadInfo | undefined;
  /** Without `lead`: a design's lead as the user last saw it. Once that has moved, changes are refused. */
  leadOf?: (project: DesignProject) => LeadInfo | undefined;
  isFullHomeDesign?: () => boolean;
  /** How cards show "finalized" and "locked": not at all, as marks, or with a button that finalizes. */
  marks?: () => 'none' | 'shown' | 'finalizing';
  /** The actions in a card's menu after the two reports. The card's other buttons are always the same. */
  menu?: () => readonly DesignAction[];
  refusals?: Partial<Record<DesignAction, Refusal>>;
  /** The read that refusals depend on. It is repeated before one is shown, as it may be out of date. */
  lookup?: Retriable;
  texts?: Partial<typeof DESIGN_TEXTS>;
  /** The name of the customer whose kitchen it is, for lists with designs of several leads. */
  ownerOf?: (project: DesignProject) => string;
  /** Shows every `imageUrl` as the picture, even if it doesn't end like a picture file. */
  showsAnyLink?: boolean;
  /** Called when the user taps the picture, the title or the notes. */
  tapped: (project: DesignProject) => unknown;
  openPlanner: (project: DesignProject) => unknown;
  /** Usually a `QuotationFlow`'s `createQuotationPDF`. */
  downloadQuotation: (project: DesignProject) => unknown;
}
