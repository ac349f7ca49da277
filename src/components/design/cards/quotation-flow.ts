import { inject } from '@angular/core';
import { QuotationSettings } from '@services/design-platform/quotations/quotation-settings';
import { Quotations } from '@services/design-platform/quotations/quotations';
import { DesignReports } from '@services/design-platform/reports/design-reports';
import { Loader } from '@services/feedback/loader';
import { Toasts } from '@services/feedback/toasts';
import { tapReader } from '@services/navigation/screen-hooks';
import { PopoverService } from '@services/openers/popover.service';
import {
  BRAND,
  type DesignProject,
  isHQRender,
  type ProjectMediaItem,
  type RenderSelectionResult,
} from '@services/records/design/design-project';
import type { QuotationInputResult } from '@services/records/design/quotation';
import type { LeadInfo } from '@services/records/leads/lead';
import { Leads } from '@services/records/leads/leads';
import { UserDirectory } from '@services/session/user-directory';
import { isProduction } from '@services/settings/environment';

interface QuotationHost {
  /** The lead that the quotation is for; by default the one that the design names. */
  site?: () => Pick<LeadInfo, 'SITE_ID' | 'AGENT_CODE'> | undefined;
  /** Allows a quotation even if the service offers no spaces, types or themes for the project type. */
  allowsEmptyChoices?: boolean;
  /** Which quotations may lack renders: none, those for the brand's leads, or all outside production. */
  withoutRenders: 'never' | 'brand' | 'brandOrTesting';
  isFullHomeDesign?: () => boolean;
  unknownDesignerText?: (pCode: string) => string;
}

const CHOICES_FAILED = 'Failed to fetch dropdown list for quotation generation.!!';
const LEAD_FAILED = 'Failed to fetch zivav site details,Please try generating quotation again later.!!';
const DESIGNER_FAILED = 'Failed to fetch designer details of the current design.please try again later.!!';

/**
 * Makes the customer's quotation from a design: looks up the designer and the lead, asks for the inputs and
 * the renders, and creates the PDF. Create it in the screen's class.
 */
export class QuotationFlow {
  private readonly settings = inject(QuotationSettings);
  private readonly quotations = inject(Quotations);
  private readonly reports = inject(DesignReports);
  private readonly users = inject(UserDirectory);
  private readonly leads = inject(Leads);
  private readonly popovers = inject(PopoverService);
  private readonly forTap = tapReader();
  private readonly loader = inject(Loader);
  private readonly toasts = inject(Toasts);

  constructor(private readonly host: QuotationHost) {}

  /** Loads what every quotation needs before it is asked for: the terms, and the limits of the discounts. */
  getDropdownList(): void {
    void this.settings.getQuotationTerms();
    void this.settings.getQuotationDiscountList();
  }

  async createQuotationPDF(project: DesignProject): Promise<void> {
    const groundwork = await this.forTap(this.loader.during(this.gather(project)));
    if (typeof groundwork === 'string') return this.toasts.showToast(groundwork);

    const { designedBy, lists } = groundwork;
    const caps = this.settings.discountCaps();
    const choices: QuotationInputResult = await this.popovers.createQuotationInputPopover(lists, caps);
    const renders = await this.chooseRenders(project, groundwork.lead);
    if (!renders) return;

    // The customer gets the PDF, and a colleague may have corrected the name or price. So it is read again.
    const lead = await this.loader.during(this.lookUpLead(project));
    if (!lead) return this.toasts.showToast(LEAD_FAILED);
    const basis = { lead, designedBy, choices, renders };
    await this.quotations.generateQuotationPDF(basis, project, this.host.isFullHomeDesign?.() ?? false);
  }

  /** Reads the designer, the lead and the choices, or gives the reason why there can be no quotation. */
  private async gather(project: DesignProject) {
    const [designer, lead] = await Promise.all([
      this.users.getUserInfo(project.pCode).catch(() => undefined),
      this.lookUpLead(project),
    ]);
    if (designer === undefined) return DESIGNER_FAILED;
    if (!designer?.NAME) return this.host.unknownDesignerText?.(project.pCode) ?? DESIGNER_FAILED;
    if (!lead) return LEAD_FAILED;

    const [lists] = await Promise.all([
      this.settings.getQuotationDropdownList(lead.PROJECT_TYPE).catch(() => null),
      this.settings.getMissingDiscounts(),
    ]);
    if (!lists) return CHOICES_FAILED;
    const isComplete = lists.spaceArray.length && lists.typeArray.length && lists.themeArray.length;
    if (!isComplete && !this.host.allowsEmptyChoices)
      return `Quotation generation is not allowed for ${lead.PROJECT_TYPE}.!!`;
    return { designedBy: designer.NAME, lead, lists };
  }

  private lookUpLead({ customerId, dealerCode }: DesignProject): Promise<LeadInfo | undefined> {
    const { SITE_ID = customerId, AGENT_CODE = dealerCode } = this.host.site?.() ?? {};
    return this.leads.loadLead(SITE_ID, AGENT_CODE).catch(() => undefined);
  }

  /**
   * Lets the user choose the renders to print. Gives an empty list for a quotation without renders, and
   * `undefined` if no quotation is to be made.
   */
  private async chooseRenders(
    project: DesignProject,
    lead: LeadInfo,
  ): Promise<ProjectMediaItem[] | undefined> {
    const reading = this.loader.during(this.reports.download2DElevationAnd3DRenders(project.id));
    const media = await this.forTap(reading.catch(() => undefined));
    if (!media) {
      this.toasts.showToast(
        'Failed to download media file for the given designs,Quotation PDF will not have HQ Renders.!!',
      );
      return [];
    }

    const { withoutRenders } = this.host;
    // The viewer offers "Skip" by the lead's source, so it doesn't get that where renders are required.
    const sourceOfLead = withoutRenders === 'never' ? undefined : lead.SOURCE_OF_LEAD;
    const areOptional = sourceOfLead === BRAND || (withoutRenders === 'brandOrTesting' && !isProduction);
    const imgArray = media.filter(isHQRender);
    if (!imgArray.length) {
      if (areOptional) return [];
      this.toasts.showToast('Please generate atleast two HQ Renders to download quotation.!!');
      return undefined;
    }

    const { selectedViewsList }: RenderSelectionResult = await this.popovers.openScrollableImageViewer({
      siteId: lead.SITE_ID,
      imgArray,
      eventType: 'selectRenders',
      sourceOfLead,
    });
    return selectedViewsList?.length || areOptional ? selectedViewsList : undefined;
  }
}
