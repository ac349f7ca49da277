import { __esDecorate, __runInitializers } from "tslib";
import { inject, Injectable } from '@angular/core';
import { Toasts } from '../../feedback/toasts';
import { bomItem } from '../../records/design/bom';
import { is2DPlan, projectMedia } from '../../records/design/design-project';
import { ApiEndpoints } from '../../requests/api-endpoints';
import { HttpHelper } from '../../requests/http-helper';
import { list, needed, record, text } from '../../requests/reader';
import { PlatformCalls } from '../platform-calls';
const bom = record({ products: needed(list(bomItem)) });
/** What the platform makes of a design: pictures, the bill of materials and the 2D report. */
let DesignReports = (() => {
    let _classDecorators = [Injectable({ providedIn: 'root' })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var DesignReports = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            DesignReports = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        http = inject(HttpHelper);
        platform = inject(PlatformCalls);
        toasts = inject(Toasts);
        async download2DElevationAnd3DRenders(projectId) {
            const opens = 'Downloading 2D Images & 3D Renders...';
            return (await this.read(ApiEndpoints.media(projectId), projectMedia, { opens }))?.media ?? [];
        }
        /** Says so itself when there are none, or when they can't be had. */
        async get2DPlans(projectId) {
            try {
                const plans = (await this.download2DElevationAnd3DRenders(projectId)).filter(is2DPlan);
                if (!plans.length)
                    this.toasts.showToast('Please generate 2D plans for the given design.!!');
                return plans;
            }
            catch (failure) {
                this.toasts.showToast('Unable to download 2D plans for the given design,Please try again later!');
                throw failure;
            }
        }
        async get2DReportBOM(projectId, isFullHomeDesign, siteId) {
            const path = ApiEndpoints.get2DReportBom(projectId, isFullHomeDesign ? siteId : undefined);
            return (await this.read(path, bom))?.products ?? null;
        }
        /** The link of the stored PDF. */
        async get2DReportPdf(projectId, isFullHomeDesign, siteId, designerName) {
            const path = ApiEndpoints.get2DReportBomPdf(projectId, isFullHomeDesign, siteId, designerName);
            return (await this.read(path, record({ url: text })))?.url || null;
        }
        read(path, fields, rule) {
            return this.platform.read(this.http.getMethodVazeva(path), fields, rule);
        }
    };
    return DesignReports = _classThis;
})();
export { DesignReports };
