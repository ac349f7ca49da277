import { __esDecorate, __runInitializers } from "tslib";
import { Component, computed, inject, input, output } from '@angular/core';
import { UserService } from '@services/session/user.service';
import { commonSegmentsList, leadCaptureSegmentsList, listPageSegmentsList, projectSegmentsList, tabsOf, } from './segments';
import { TabBarComponent } from './tab-bar.component';
/** The tabs under the header of the stage lists and the stage detail screens. */
let CommonSegmentComponent = (() => {
    let _classDecorators = [Component({
            selector: 'common-segment',
            imports: [TabBarComponent],
            template: `
    @if (tabs().length) {
      <app-tab-bar
        class="bar"
        [tabs]="tabs()"
        [selected]="selectedSegment()"
        (tapped)="segmentChanged($event)"
      />
    }
  `,
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var CommonSegmentComponent = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            CommonSegmentComponent = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        selectedSegment = input.required();
        from = input.required();
        stage = input();
        // eslint-disable-next-line @angular-eslint/no-output-on-prefix -- the name is settled
        onClick = output();
        user = inject(UserService);
        tabs = computed(() => {
            const sets = {
                list: this.user.ISADMIN() ? [] : listPageSegmentsList,
                detail: this.stage() === 'leadCapture' ? leadCaptureSegmentsList : commonSegmentsList,
                pelta: projectSegmentsList,
            };
            return tabsOf(sets[this.from()]);
        });
        /** On a list, tapping the selected tab loads it again. */
        segmentChanged(value) {
            if (this.from() !== 'detail' || value !== this.selectedSegment())
                this.onClick.emit({ value });
        }
    };
    return CommonSegmentComponent = _classThis;
})();
export { CommonSegmentComponent };
