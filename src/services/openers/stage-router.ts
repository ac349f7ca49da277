import { inject, Injectable } from '@angular/core';
import { Navigation, type ScreenTaking } from '../navigation/navigation';
import { type LeadNavParams, leadParamsOf, type Stage } from '../records/leads/lead';
import { BRAND_DESIGNERS, isOneOf } from '../session/designations';
import { UserService } from '../session/user.service';

type DetailScreen = ScreenTaking<LeadNavParams>;

/** The five places that open leads of any stage. Each differs from the others in a few stages. */
export type RouterProfile = 'dashboard' | 'categoryList' | 'notifications' | 'push' | 'favourites';

/** A list row, a notification or a push message. */
interface LeadReference {
  CURRENT_STAGE?: string;
  SITE_ID: string;
  AGENT_CODE: string;
  LAST_UPDATED_BY_DESIGNER_DESIGNATION?: string;
}

type StageTable = Partial<Record<Stage, DetailScreen>>;

const BOOKED: StageTable = {
  BOOK_KITCHEN: 'KitchenBookingDetailPage',
  ORDER_LOG: 'ManufacturingDetailPage',
  DISPATCH: 'DispatchDetailPage',
  INSTALLATION: 'InstallationStageDetailPage',
  SITE_CLOSURE: 'SiteClosureDetailPage',
};

const BASE: StageTable = {
  ...BOOKED,
  LEAD_CREATION: 'LeadCaptureDetailPage',
  SITE_VISIT: 'SiteVisitDetailPage',
  DESIGN: 'DesignDetailPage',
  'D&O_APPROVAL': 'DnoApprovalDetailPage',
  ORDER_LOGGING: 'OrderLoggingDetailPage',
};

const PHASES: StageTable = {
  INSTALLATION_PHASE_1: 'InstallationStageDetailPage',
  INSTALLATION_PHASE_2: 'InstallationStageDetailPage',
};

const PROFILES: Record<RouterProfile, StageTable> = {
  dashboard: { ...BASE, ...PHASES, HO_TECH_CHECK: 'HoTechCheckDetailPage', IN_SERVICE: 'ServiceDetailPage' },
  categoryList: BASE,
  notifications: { ...BASE, ...PHASES },
  push: { ...BASE, ...PHASES, HO_TECH_CHECK: 'HoTechCheckDetailPage' },
  favourites: { ...BOOKED, CLOSED: 'ServiceDetailPage' },
};

/** Whether a new lead opens in the quotation screen of brand designers and RM users. */
function opensForQuotation(profile: RouterProfile, lead: LeadReference, designation: string): boolean {
  if (profile === 'push') return isOneOf(designation, [...BRAND_DESIGNERS, 'RM']);
  if (profile === 'notifications') return isOneOf(designation, BRAND_DESIGNERS);
  const people = [designation, lead.LAST_UPDATED_BY_DESIGNER_DESIGNATION];
  return (
    profile === 'dashboard' &&
    !people.includes('DESIGNER') &&
    people.some((one) => isOneOf(one, BRAND_DESIGNERS))
  );
}

/** Gives the detail screen for a lead. Only in the favourites, some stages open nothing. */
export function detailFor(
  profile: RouterProfile,
  lead: LeadReference,
  designation: string,
): DetailScreen | undefined {
  const stage = lead.CURRENT_STAGE as Stage;
  if (stage === 'LEAD_CREATION' && opensForQuotation(profile, lead, designation))
    return 'LeadQuotationDetailPage';
  const table = PROFILES[profile];
  if (Object.hasOwn(table, stage)) return table[stage];
  return profile === 'favourites' ? undefined : 'LeadDefaultDetailPage';
}

/** Opens a lead in the detail screen of its stage. */
@Injectable({ providedIn: 'root' })
export class StageRouter {
  private readonly navigation = inject(Navigation);
  private readonly user = inject(UserService);

  moveToSingleLead(profile: RouterProfile, lead: LeadReference): void {
    const screen = detailFor(profile, lead, this.user.DESIGNATION());
    if (screen) void this.navigation.push(screen, leadParamsOf(lead));
  }
}
