import { __esDecorate, __runInitializers } from "tslib";
import { Component, inject, input } from '@angular/core';
import { SiteComments } from '@services/admin/queries/site-comments';
import { Navigation } from '@services/navigation/navigation';
import { AdminUser } from '@services/session/admin-user';
import { StepRowComponent } from '../../leads/detail-frame/step-row.component';
import { FormPageComponent } from '../../ui/form/form-page.component';
import { IconComponent } from '../../ui/icon/icon.component';
import { DISPATCHES } from './tracking-layouts';
/** Any of the six screens that track an order. */
let TrackingScreenComponent = (() => {
    let _classDecorators = [Component({
            selector: 'app-tracking-screen',
            imports: [FormPageComponent, IconComponent, StepRowComponent],
            templateUrl: './tracking-screen.component.html',
            styleUrl: './tracking-screen.component.css',
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var TrackingScreenComponent = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            TrackingScreenComponent = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        site = input.required();
        layout = input.required();
        comments = inject(SiteComments);
        user = inject(AdminUser);
        navigation = inject(Navigation);
        dispatches = DISPATCHES;
        ngOnInit() {
            // No screen shows the notes, so a failure needs no more than its alert.
            this.comments.notes(this.site(), this.user.USERID()).catch(() => undefined);
        }
    };
    return TrackingScreenComponent = _classThis;
})();
export { TrackingScreenComponent };
