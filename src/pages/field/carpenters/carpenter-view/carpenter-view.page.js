import { __esDecorate, __runInitializers } from "tslib";
import { Component, computed, inject, input, signal } from '@angular/core';
import { CARPENTER_TABS } from '@components/carpenters/carpenter-tabs';
import { IdProofsComponent } from '@components/carpenters/id-proofs.component';
import { FormPageComponent } from '@components/ui/form/form-page.component';
import { TabBarComponent } from '@components/ui/segments/tab-bar.component';
import { EmptyStateComponent } from '@components/ui/state/empty-state.component';
import { Loader } from '@services/feedback/loader';
import { Toasts } from '@services/feedback/toasts';
import { Carpenters } from '@services/records/carpenters/carpenters';
import { proofsOf } from '@services/records/carpenters/id-proofs';
import { Lookup } from '@services/requests/lookup';
import { UserService } from '@services/session/user.service';
import { convertDateStamp } from '@services/values/dates';
const fact = (label, value, isStarred = true) => ({ label, value, isStarred });
const carpenterFacts = (carpenter) => [
    fact('Name', carpenter.CARPENTER_NAME),
    fact('Phone Number', carpenter.CARPENTER_MOBILE),
    fact('Address', carpenter.CARPENTER_ADDRESS),
    fact('Email ID', carpenter.CARPENTER_EMAIL),
    fact('Working Since', convertDateStamp(carpenter.CARPENTER_JOINING_DATE), false),
    fact('Type Of Carpenter', carpenter.CARPENTER_TYPE, false),
];
const helperFacts = (helper) => [
    fact('Name', helper.HELPER_NAME || 'NA'),
    fact('Phone Number', helper.HELPER_MOBILE || 'NA'),
    fact('Id Proof Type', helper.HELPER_IDTYPE || 'NA'),
];
/** One carpenter of the user's roster, with his helpers. */
let CarpenterViewPage = (() => {
    let _classDecorators = [Component({
            selector: 'page-carpenter-view',
            imports: [EmptyStateComponent, FormPageComponent, IdProofsComponent, TabBarComponent],
            templateUrl: './carpenter-view.page.html',
            styles: '@media (width < 768px) { .facts { grid-template-columns: 1fr; } }',
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var CarpenterViewPage = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            CarpenterViewPage = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        param = input.required();
        carpenters = inject(Carpenters);
        loader = inject(Loader);
        toasts = inject(Toasts);
        user = inject(UserService);
        tabs = CARPENTER_TABS;
        selectedSegment = signal('carpenter');
        carpenterInfo = new Lookup();
        /** The people of the open tab. */
        blocks = computed(() => {
            const [carpenter, tab] = [this.carpenterInfo.value(), this.selectedSegment()];
            if (!carpenter)
                return [];
            const people = tab === 'carpenter' ? [carpenterFacts(carpenter)] : carpenter.HELPER_ASSIGNED.map(helperFacts);
            return people.map((facts) => ({ facts, proofs: proofsOf(carpenter)[tab] }));
        });
        ngOnInit() {
            void this.carpenterInfo.load(() => this.loader.during(this.getCarpenterById()), (failure) => this.toasts.showFailure(failure));
        }
        async getCarpenterById() {
            return (await this.carpenters.select({ CARPENTER_ID: this.param(), CREATED_BY: this.user.USERNAME() }))[0];
        }
    };
    return CarpenterViewPage = _classThis;
})();
export { CarpenterViewPage };
