import { Component, computed, inject, input, type OnInit } from '@angular/core';
import { platformMessage } from '@services/design-platform/platform-replies';
import {
  flattenBom,
  getBOMTableCacassShutterAddOnString,
  getBomTableHandleString,
} from '@services/design-platform/reports/bom-texts';
import { DesignReports } from '@services/design-platform/reports/design-reports';
import { failed, getAlphaNumbering, TechCheck } from '@services/design-platform/reports/tech-check';
import { Loader } from '@services/feedback/loader';
import { Toasts } from '@services/feedback/toasts';
import { StoredLinks } from '@services/files/stored-links';
import type { BomItem } from '@services/records/design/bom';
import type { ProjectMediaItem, TechCheckProduct } from '@services/records/design/design-project';
import { Lookup } from '@services/requests/lookup';
import { UserDirectory } from '@services/session/user-directory';
import { OverlayRef } from '@services/views/overlays';
import { IconButtonComponent } from '../../ui/icon/icon-button.component';
import { IconComponent } from '../../ui/icon/icon.component';
import { LoadFailedComponent } from '../../ui/state/load-failed.component';

interface TechCheckPopoverData {
  /** Empty for a design that the planner hasn't saved yet. */
  projectId: string;
  siteId: string;
  isFuLLHomeDesign: boolean;
  from: 'techCheckError' | 'techCheckError_NeedHelpClicked' | '2DReport';
  designerPcode: string;
}

const TITLES = { techCheckError: 'Tech check', techCheckError_NeedHelpClicked: '', '2DReport': '2D report' };

/** Shows the design platform's report on a design: errors or 2D plans, and the bill of materials. */
@Component({
  selector: 'app-tech-check-report-popover',
  imports: [IconButtonComponent, IconComponent, LoadFailedComponent],
  templateUrl: './tech-check-report-popover.component.html',
  styleUrl: './tech-check-report-popover.component.css',
})
export class TechCheckReportPopoverComponent implements OnInit {
  readonly data = input.required<TechCheckPopoverData>();

  private readonly techCheck = inject(TechCheck);
  private readonly reports = inject(DesignReports);
  private readonly users = inject(UserDirectory);
  private readonly loader = inject(Loader);
  private readonly toasts = inject(Toasts);
  private readonly isFullHomeDesign = computed(
    () => this.data().isFuLLHomeDesign && this.data().from !== 'techCheckError_NeedHelpClicked',
  );

  protected readonly overlay = inject(OverlayRef);
  protected readonly links = inject(StoredLinks);
  protected readonly title = computed(() => TITLES[this.data().from]);
  protected readonly isReport = computed(() => this.data().from === '2DReport');
  protected readonly techCheckErrorsArray = new Lookup<TechCheckProduct[]>();
  protected readonly twoDPlansRendersArray = new Lookup<ProjectMediaItem[]>();
  protected readonly bom = new Lookup<BomItem[]>();
  protected readonly productBOMArray = computed(() =>
    flattenBom(this.bom.value() ?? []).map((item) => ({
      ...item,
      ...getBOMTableCacassShutterAddOnString(item),
      HandleString: getBomTableHandleString(item),
    })),
  );
  protected readonly failed = failed;
  protected readonly getAlphaNumbering = getAlphaNumbering;

  ngOnInit(): void {
    const { projectId } = this.data();
    if (!projectId) return;
    if (this.isReport()) this.get2DPlans(projectId);
    else this.getDesignErrors(projectId);
    void this.bom.load(
      () => this.getDesign2DReportBOM(projectId),
      this.because('Failed to fetch BOM for current design,because'),
    );
  }

  protected async download2DReportPDF(): Promise<void> {
    const making = this.loader.during(this.make2DReport(), 'Please wait downloading 2D Report PDF...');
    const link = await making.catch(
      this.because('Failed to download 2D Report PDF for current design,because'),
    );
    if (link && (await this.links.openFile(link))) this.toasts.showToast('PDF downloaded successfully.');
  }

  private getDesignErrors(projectId: string): void {
    void this.techCheckErrorsArray.load(async () => {
      const checking = this.techCheck.checkErrorsInDesign(projectId);
      const text = 'Please wait, fetching errors in design if any...';
      return (await this.loader.during(checking, text)).filter(failed);
    }, this.because('Unable to fetch errors in design because'));
  }

  /** Needs no message for a failure, as the request itself tells the user. */
  private get2DPlans(projectId: string): void {
    void this.twoDPlansRendersArray.load(() =>
      this.loader.during(this.reports.get2DPlans(projectId), 'Please wait, fetching 2D plans...'),
    );
  }

  private async getDesign2DReportBOM(projectId: string): Promise<BomItem[]> {
    const request = this.reports.get2DReportBOM(projectId, this.isFullHomeDesign(), this.data().siteId);
    const items = (await this.loader.during(request, 'Please wait fetching design BOM...')) ?? [];
    if (!items.length) this.toasts.showToast('No BOM found for given design.!!');
    return items;
  }

  /** Resolves with the PDF's link, or says in a toast why there is none. */
  private async make2DReport(): Promise<string | void> {
    const { projectId, siteId, designerPcode } = this.data();
    const designer = await this.users.getUserInfo(designerPcode);
    if (!designer) return this.toasts.showToast(`No such designer '${designerPcode}' exist in zivav app.!!`);
    const link = await this.reports.get2DReportPdf(projectId, this.isFullHomeDesign(), siteId, designer.NAME);
    return link || this.toasts.showToast('Unable to download 2D Report PDF,please try again later.!!');
  }

  private because(opening: string) {
    return (failure: unknown) =>
      this.toasts.showToast(`${opening} ${platformMessage(failure) || 'no answer came'}. !!`);
  }
}
