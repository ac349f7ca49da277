import { __esDecorate, __runInitializers } from "tslib";
import { Component, computed, inject, input, signal } from '@angular/core';
import { Loader } from '@services/feedback/loader';
import { Toasts } from '@services/feedback/toasts';
import { Navigation } from '@services/navigation/navigation';
import { SiteHistory } from '@services/records/leads/site-history';
import { convertString } from '@services/values/texts';
import { IconComponent } from '../../ui/icon/icon.component';
import { EmptyStateComponent } from '../../ui/state/empty-state.component';
import { LoadFailedComponent } from '../../ui/state/load-failed.component';
import { MomentPipe } from '../../ui/values/value-pipes';
const ORDER = { text: 'Order Details', screen: 'OrderDetailsViewPage' };
const DISPATCH = { text: 'Dispatch Details', screen: 'DispatchDetailsViewPage' };
const MISC_ORDERS = { text: 'Past Misc Orders', screen: 'MiscOrderListPage' };
const STAGES = [
    { id: 'LEAD_CREATION', name: '' },
    { id: 'SITE_VISIT', name: 'Site Visit' },
    { id: 'DESIGN', name: 'Design' },
    { id: 'BOOK_KITCHEN', name: 'Book Kitchen' },
    { id: 'D&O_APPROVAL', name: 'DNO' },
    { id: 'HO_TECH_CHECK', name: 'Ho Tech Check' },
    { id: 'ORDER_LOGGING', name: 'Order Logging' },
    { id: 'MANUFACTURE', name: 'Manufacturing' },
    { id: 'DISPATCH', name: 'Dispatch', links: [ORDER, DISPATCH, MISC_ORDERS] },
    { id: 'INSTALLATION', name: 'Installation', links: [MISC_ORDERS] },
    { id: 'SITE_CLOSURE', name: 'Site Closure', links: [MISC_ORDERS] },
];
/** A lead's steps by stage, as a time line. Its host says when to load them. */
let StageHistoryComponent = (() => {
    let _classDecorators = [Component({
            selector: 'app-stage-history',
            imports: [EmptyStateComponent, IconComponent, LoadFailedComponent, MomentPipe],
            templateUrl: './stage-history.component.html',
            styleUrl: './stage-history.component.css',
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var StageHistoryComponent = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            StageHistoryComponent = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        lead = input.required();
        history = inject(SiteHistory);
        navigation = inject(Navigation);
        loader = inject(Loader);
        toasts = inject(Toasts);
        steps = signal({});
        historyList = computed(() => STAGES.map((stage) => ({ ...stage, values: this.steps()[stage.id] ?? [] })).filter(({ values }) => values.length));
        state = signal('loading');
        /** By stage: whether it shows more than its first step. */
        viewMore = signal({});
        convertString = convertString;
        async getSiteHistory() {
            this.state.set('loading');
            try {
                const steps = await this.loader.during(this.history.getSiteHistory(this.lead()));
                this.steps.update((earlier) => ({ ...earlier, ...steps }));
                this.state.set('loaded');
            }
            catch (failure) {
                this.toasts.showFailure(failure);
                this.state.set('failed');
            }
        }
        collapse() {
            this.viewMore.set({});
        }
        toggle(id) {
            this.viewMore.update((stages) => ({ ...stages, [id]: !stages[id] }));
        }
        moveTo({ screen }) {
            void this.navigation.push(screen, { leadId: this.lead().SITE_ID, dealerCode: this.lead().AGENT_CODE });
        }
    };
    return StageHistoryComponent = _classThis;
})();
export { StageHistoryComponent };
