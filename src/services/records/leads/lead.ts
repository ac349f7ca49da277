import type { RecordOf, ValueOf } from '../../requests/reader';
import type { imageEntry } from '../documents/stored-image-list';
import type { leadFields } from './lead-reader';

/** Amounts come as numbers or as numeric texts, and empty until they are known. */
export type Amount = number | string;

export type Stage =
  | 'LEAD_CREATION'
  | 'SITE_VISIT'
  | 'DESIGN'
  | 'BOOK_KITCHEN'
  | 'D&O_APPROVAL'
  | 'HO_TECH_CHECK'
  | 'ORDER_LOGGING'
  | 'ORDER_LOG'
  | 'DISPATCH'
  | 'INSTALLATION'
  | 'INSTALLATION_PHASE_1'
  | 'INSTALLATION_PHASE_2'
  | 'SITE_CLOSURE'
  | 'IN_SERVICE'
  | 'CLOSED'
  | 'CLOSED_SERVICE';

/** The parameters of every lead detail screen. */
export interface LeadNavParams {
  leadId: string;
  /** The dealer that owns the lead, which need not be the user's working dealer. */
  dealerCode: string;
}

export const leadParamsOf = (lead: Pick<LeadInfo, 'SITE_ID' | 'AGENT_CODE'>): LeadNavParams => ({
  leadId: lead.SITE_ID,
  dealerCode: lead.AGENT_CODE,
});

/**
 * A kitchen project, also called a site. A field that is absent, null or empty counts as empty.
 * The date fields read `…_FORMATED`, and send the day under the plain name. A day that nobody changes goes back as it came.
 */
export type LeadInfo = RecordOf<typeof leadFields>;

/** A picture or file in one of a lead's lists. */
export type LeadImageEntry = ValueOf<typeof imageEntry>;
