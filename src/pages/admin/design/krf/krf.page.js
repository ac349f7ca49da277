import { __esDecorate, __runInitializers } from "tslib";
import { Component, computed, inject, input, linkedSignal, signal, viewChild, } from '@angular/core';
import { IconComponent } from '@components/ui/icon/icon.component';
import { PageHeaderComponent } from '@components/ui/page-header/page-header.component';
import { TabBarComponent } from '@components/ui/segments/tab-bar.component';
import { EmptyStateComponent } from '@components/ui/state/empty-state.component';
import { LoadFailedComponent } from '@components/ui/state/load-failed.component';
import { IonContent } from '@ionic/angular/ion-content';
import { isComplete, isShown, loadForm, readyToSave, recordSections, SECTIONS, withAnswer, } from '@services/admin/design/krf/krf-form';
import { KrfRecords } from '@services/admin/design/krf/krf-records';
import { olderSubmitter } from '@services/admin/requests/older-submitter';
import { lateFilingTeller } from '@services/admin/sites/site-changes';
import { Dialogs } from '@services/feedback/dialogs';
import { screenCloser } from '@services/navigation/screen-hooks';
import { Lookup } from '@services/requests/lookup';
import { KrfSection } from '@services/values/krf-section';
import { KrfQuestionComponent } from './krf-question.component';
/** Each tab's section, and the one that must be complete before it opens. */
const TABS = {
    [KrfSection.kitchenInfo]: { key: 'KITCHEN_INFO', after: KrfSection.OtherOptions },
    [KrfSection.CookingZone]: { key: 'COOKING_ZONE', after: KrfSection.kitchenInfo },
    [KrfSection.WetZone]: { key: 'WET_ZONE', after: KrfSection.CookingZone },
    [KrfSection.DryStorage]: { key: 'DRY_ZONE', after: KrfSection.WetZone },
    [KrfSection.OtherOptions]: { key: 'OTHER', after: KrfSection.DryStorage },
};
/** The kitchen requirement form: what the customer wants, in five sections that are saved as one record. */
let KrfPage = (() => {
    let _classDecorators = [Component({
            selector: 'page-kitchenrequirenmentform',
            imports: [
                IconComponent,
                EmptyStateComponent,
                IonContent,
                KrfQuestionComponent,
                LoadFailedComponent,
                PageHeaderComponent,
                TabBarComponent,
            ],
            templateUrl: './krf.page.html',
            styles: `
    fieldset {
      min-width: 0;
      margin: 0;
    }
  `,
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var KrfPage = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            KrfPage = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        param1 = input.required();
        /** The opener's name. From the task history the form is only shown. */
        param3 = input();
        records = inject(KrfRecords);
        dialogs = inject(Dialogs);
        submit = olderSubmitter();
        close = screenCloser();
        tellIfLate = lateFilingTeller();
        content = viewChild.required(IonContent);
        /** The form shows only once this has answered: an empty one that was saved would replace the stored one. */
        stored = new Lookup();
        form = linkedSignal(() => loadForm(this.stored.value()));
        tabs = Object.entries(TABS).map(([value, { key }]) => ({
            value: Number(value),
            label: SECTIONS[key].name,
        }));
        shown = signal(KrfSection.kitchenInfo);
        /** The section that was last found incomplete. Its open questions are marked. */
        refused = signal(undefined);
        key = computed(() => TABS[this.shown()].key);
        section = computed(() => SECTIONS[this.key()]);
        answers = computed(() => this.form()[this.key()]);
        isLast = computed(() => this.shown() === KrfSection.OtherOptions);
        isReadOnly = computed(() => this.param3() === 'TaskHistoryPage');
        isShown = isShown;
        ngOnInit() {
            void this.stored.load(() => this.records.KRFDetails(this.param1()));
        }
        take(question, answer) {
            this.form.update((form) => withAnswer(form, this.key(), question, answer));
        }
        clickMenu(tapped) {
            if (this.passes(TABS[tapped].after))
                this.shown.set(tapped);
        }
        save() {
            this.pushKRF(() => this.dialogs.notice('KRF saved successfully'));
        }
        /** Saves also an incomplete section, and doesn't wait for the reply. */
        next() {
            if (this.submit.resume())
                return;
            this.pushKRF();
            this.clickMenu(this.shown() + 1);
        }
        KRFSUbmit() {
            if (this.passes(KrfSection.OtherOptions))
                this.pushKRF(this.close);
            else
                this.keep();
        }
        passes(section) {
            void this.content().scrollToTop();
            const { key } = TABS[section];
            if (isComplete(this.form(), key))
                return true;
            this.refused.set(section);
            void this.dialogs.notice(`All values are mandatory for ${SECTIONS[key].name} !!!`);
            return false;
        }
        keep() {
            this.form.update(readyToSave);
            return this.records.keep(this.param1(), recordSections(this.form()));
        }
        pushKRF(done) {
            void this.submit({
                send: () => this.records.pushKRFNow(this.keep()),
                done: () => {
                    this.tellIfLate(this.param1().SITE_ID);
                    return done?.();
                },
            });
        }
    };
    return KrfPage = _classThis;
})();
export { KrfPage };
