import { __esDecorate, __runInitializers } from "tslib";
import { Component, computed, inject, input } from '@angular/core';
import { flattenBom, getBOMTableCacassShutterAddOnString, getBomTableHandleString, } from '@services/design-platform/reports/bom-texts';
import { DesignReports } from '@services/design-platform/reports/design-reports';
import { platformMessage } from '@services/design-platform/platform-replies';
import { failed, getAlphaNumbering, TechCheck } from '@services/design-platform/reports/tech-check';
import { Loader } from '@services/feedback/loader';
import { OverlayRef } from '@services/feedback/overlays';
import { Toasts } from '@services/feedback/toasts';
import { StoredLinks } from '@services/files/stored-links';
import { Lookup } from '@services/requests/lookup';
import { UserDirectory } from '@services/session/user-directory';
import { IconButtonComponent } from '../../ui/icon/icon-button.component';
import { IconComponent } from '../../ui/icon/icon.component';
import { LoadFailedComponent } from '../../ui/state/load-failed.component';
const TITLES = { techCheckError: 'Tech check', techCheckError_NeedHelpClicked: '', '2DReport': '2D report' };
/** What the platform reports about a design: its errors or its 2D plans, and its bill of materials. */
let TechCheckReportPopoverComponent = (() => {
    let _classDecorators = [Component({
            selector: 'app-tech-check-report-popover',
            imports: [IconButtonComponent, IconComponent, LoadFailedComponent],
            templateUrl: './tech-check-report-popover.component.html',
            styleUrl: './tech-check-report-popover.component.css',
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var TechCheckReportPopoverComponent = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            TechCheckReportPopoverComponent = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        data = input.required();
        techCheck = inject(TechCheck);
        reports = inject(DesignReports);
        users = inject(UserDirectory);
        loader = inject(Loader);
        toasts = inject(Toasts);
        isFullHomeDesign = computed(() => this.data().isFuLLHomeDesign && this.data().from !== 'techCheckError_NeedHelpClicked');
        overlay = inject(OverlayRef);
        links = inject(StoredLinks);
        title = computed(() => TITLES[this.data().from]);
        isReport = computed(() => this.data().from === '2DReport');
        techCheckErrorsArray = new Lookup();
        twoDPlansRendersArray = new Lookup();
        bom = new Lookup();
        productBOMArray = computed(() => flattenBom(this.bom.value() ?? []).map((item) => ({
            ...item,
            ...getBOMTableCacassShutterAddOnString(item),
            HandleString: getBomTableHandleString(item),
        })));
        failed = failed;
        getAlphaNumbering = getAlphaNumbering;
        ngOnInit() {
            const { projectId } = this.data();
            if (!projectId)
                return;
            if (this.isReport())
                this.get2DPlans(projectId);
            else
                this.getDesignErrors(projectId);
            void this.bom.load(() => this.getDesign2DReportBOM(projectId), this.because('Failed to fetch BOM for current design,because'));
        }
        async download2DReportPDF() {
            const making = this.loader.during(this.make2DReport(), 'Please wait downloading 2D Report PDF...');
            const link = await making.catch(this.because('Failed to download 2D Report PDF for current design,because'));
            if (link && (await this.links.openFile(link)))
                this.toasts.showToast('PDF downloaded successfully.');
        }
        getDesignErrors(projectId) {
            void this.techCheckErrorsArray.load(async () => {
                this.loader.showLoader('Please wait, fetching errors in design if any...');
                return (await this.techCheck.checkErrorsInDesign(projectId)).filter(failed);
            }, this.because('Unable to fetch errors in design because'));
        }
        /** A failure is told by the request itself. */
        get2DPlans(projectId) {
            void this.twoDPlansRendersArray.load(() => {
                this.loader.showLoader('Please wait, fetching 2D plans...');
                return this.reports.get2DPlans(projectId);
            });
        }
        async getDesign2DReportBOM(projectId) {
            const request = this.reports.get2DReportBOM(projectId, this.isFullHomeDesign(), this.data().siteId);
            const items = (await this.loader.during(request, 'Please wait fetching design BOM...')) ?? [];
            if (!items.length)
                this.toasts.showToast('No BOM found for given design.!!');
            return items;
        }
        /** Gives the document's link, or says why there is none. */
        async make2DReport() {
            const { projectId, siteId, designerPcode } = this.data();
            const designer = await this.users.getUserInfo(designerPcode).catch(() => null);
            if (!designer)
                return this.toasts.showToast(`No such designer '${designerPcode}' exist in zivav app.!!`);
            const link = await this.reports.get2DReportPdf(projectId, this.isFullHomeDesign(), siteId, designer.NAME);
            return link || this.toasts.showToast('Unable to download 2D Report PDF,please try again later.!!');
        }
        because(opening) {
            return (failure) => this.toasts.showToast(`${opening} ${platformMessage(failure) || 'no answer came'}. !!`);
        }
    };
    return TechCheckReportPopoverComponent = _classThis;
})();
export { TechCheckReportPopoverComponent };
