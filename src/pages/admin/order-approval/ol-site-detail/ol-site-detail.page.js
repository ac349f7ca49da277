import { __esDecorate, __runInitializers } from "tslib";
import { Component, inject, input } from '@angular/core';
import { SiteDetail } from '@components/admin/detail/site-detail';
import { SiteDetailFrameComponent } from '@components/admin/detail/site-detail-frame.component';
import { IconButtonComponent } from '@components/ui/icon/icon-button.component';
import { LOG_ORDER_QUESTION, ORDER_LOGGED, sendToOL, STEP_LOOK, } from '@services/admin/order-approval/approval-steps';
import { olderSubmitter } from '@services/admin/requests/older-submitter';
import { Sites } from '@services/admin/sites/sites';
import { DeviceStorage } from '@services/device/device-storage';
import { Dialogs } from '@services/feedback/dialogs';
import { screenShowing } from '@services/navigation/screen-hooks';
let OlSiteDetailPage = (() => {
    let _classDecorators = [Component({
            selector: 'page-olsitedetail',
            imports: [IconButtonComponent, SiteDetailFrameComponent],
            template: `
    <app-site-detail-frame
      heading="Order Logging"
      [detail]="detail"
      [hasFollowUpLink]="false"
      [footerNeeds]="detail.siteRead"
    >
      <button
        header
        appIconButton="queries"
        label="Queries"
        [disabled]="detail.siteRead.state() === 'loading'"
        (click)="detail.showQueries()"
      ></button>
      <button
        actions
        type="button"
        class="button primary"
        [disabled]="detail.site().OWNER_GROUP !== 'DESIGNER'"
        (click)="LogOrder()"
      >
        Log Order
      </button>
    </app-site-detail-frame>
  `,
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var OlSiteDetailPage = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            OlSiteDetailPage = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        param1 = input.required();
        /** The row's `OWNER_GROUP`; the site's own decides. */
        param2 = input();
        sites = inject(Sites);
        dialogs = inject(Dialogs);
        submit = olderSubmitter();
        isShowing = screenShowing();
        detail = new SiteDetail({
            name: 'OlSiteDetailPage',
            site: this.param1,
            stages: ['ORDER_LOGGING'],
            historyLoader: 'Fetching Site History...',
        });
        constructor() {
            void inject(DeviceStorage).set({ DESIGN_OTP: 'false' });
        }
        LogOrder() {
            return this.submit({
                confirm: () => this.dialogs.confirm(LOG_ORDER_QUESTION),
                send: () => this.sites.update(this.detail.site(), sendToOL(this.detail.site()), STEP_LOOK),
                done: async () => {
                    await this.dialogs.successAlert(ORDER_LOGGED, 'Ok');
                    if (this.isShowing())
                        await this.detail.reload();
                },
            });
        }
    };
    return OlSiteDetailPage = _classThis;
})();
export { OlSiteDetailPage };
