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

/** The name of each action's control, then the messages in which screens differ. */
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

/** The toast that refuses an action, or nothing when it may go on. */
type Refusal = (project: DesignProject) => string | undefined | Promise<string | undefined>;

/** What a screen that shows design cards decides about them. */
export interface DesignHost {
  /** The lead of all its designs. Without it, each design names its own, and so does the question before a deletion. */
  lead?: () => LeadInfo | undefined;
  /** Without `lead`: what the person was last told of a design's lead, which its changes then rest on. */
  leadOf?: (project: DesignProject) => LeadInfo | undefined;
  isFullHomeDesign?: () => boolean;
  /** Whether a design is finalized and locked: not shown, shown, or shown with a tick that finalizes it. */
  marks?: () => 'none' | 'shown' | 'finalizing';
  /** What the menu offers after the two reports. The footer is the same everywhere. */
  menu?: () => readonly DesignAction[];
  refusals?: Partial<Record<DesignAction, Refusal>>;
  /** What the refusals rest on. It is read again before one is told. */
  lookup?: Retriable;
  texts?: Partial<typeof DESIGN_TEXTS>;
  /** Whose kitchen a design is, where a list has designs of several leads. */
  ownerOf?: (project: DesignProject) => string;
  /** Shows any `imageUrl`, not only one that ends like a picture. */
  showsAnyLink?: boolean;
  /** A tap on the picture, the title or the notes. */
  tapped: (project: DesignProject) => unknown;
  openPlanner: (project: DesignProject) => unknown;
  /** Usually a `QuotationFlow`'s `createQuotationPDF`. */
  downloadQuotation: (project: DesignProject) => unknown;
}
