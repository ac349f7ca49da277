import { __esDecorate, __runInitializers } from "tslib";
import { Component, computed, inject, input } from '@angular/core';
import { IconButtonComponent } from '@components/ui/icon/icon-button.component';
import { PageHeaderComponent } from '@components/ui/page-header/page-header.component';
import { LoadFailedComponent } from '@components/ui/state/load-failed.component';
import { IonContent } from '@ionic/angular/ion-content';
import { GETTING_SITE_WORK, SiteWorkRecords } from '@services/admin/installation/site-work-records';
import { ErrorPanel } from '@services/admin/requests/error-panel';
import { wasTurnedDown } from '@services/admin/requests/older-request';
import { onLateFiling } from '@services/admin/sites/site-changes';
import { Navigation } from '@services/navigation/navigation';
import { onScreenEnter } from '@services/navigation/screen-hooks';
import { Lookup } from '@services/requests/lookup';
import { shownDay } from '@services/values/dates';
import { textOf } from '@services/values/held';
let SiteworkdetailPage = (() => {
    let _classDecorators = [Component({
            selector: 'page-siteworkdetail',
            imports: [IconButtonComponent, IonContent, LoadFailedComponent, PageHeaderComponent],
            templateUrl: './site-work.page.html',
            styles: `
    /* The last row stays clear of the floating button. */
    .page {
      padding-bottom: calc(2 * var(--touch) + var(--safe-bottom));
    }

    dd .link {
      justify-content: end;
      min-width: var(--touch);
      margin-block: calc(-1 * var(--space-1));
    }
  `,
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var SiteworkdetailPage = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            SiteworkdetailPage = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        param1 = input.required();
        /** The caller's name, which makes no difference here. */
        param2 = input();
        works = inject(SiteWorkRecords);
        errorPanel = inject(ErrorPanel);
        navigation = inject(Navigation);
        work = new Lookup();
        workDetailsDone = computed(() => this.work.value()?.filter((row) => row.isDone) ?? []);
        workDetailsPending = computed(() => this.work.value()?.filter((row) => !row.isDone) ?? []);
        shownDay = shownDay;
        textOf = textOf;
        constructor() {
            onScreenEnter(() => this.getNow());
            onLateFiling(() => this.param1().SITE_ID, () => this.getNow());
        }
        openSitePopup() {
            void this.navigation.push('SiteWorkEntryPage', {
                param1: this.param1(),
                param2: this.workDetailsPending(),
                param3: 'SiteworkdetailPage',
            });
        }
        getNow() {
            return this.work.load(() => this.works.workOf(this.param1(), GETTING_SITE_WORK), (failure) => wasTurnedDown(failure) && this.errorPanel.show(failure));
        }
    };
    return SiteworkdetailPage = _classThis;
})();
export { SiteworkdetailPage };
