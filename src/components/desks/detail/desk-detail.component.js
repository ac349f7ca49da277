import { __esDecorate, __runInitializers } from "tslib";
import { Component, computed, contentChild, DestroyRef, inject, input, model, signal } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { GatewayKey } from '@services/session/gateway-key';
import { BackButton } from '@services/navigation/back-button';
import { CommonHeaderPage } from '../header/common-header.component';
import { IconComponent } from '../../ui/icon/icon.component';
import { TabBarComponent } from '../../ui/segments/tab-bar.component';
import { DeskQueriesComponent } from '../queries/desk-queries.component';
/**
 * The frame of a desk's detail screen. Its content is the open tab's body, which the host builds anew at each
 * change so that it loads again, and the queries view, which takes the place of all else while it is open.
 */
let DeskDetailComponent = (() => {
    let _classDecorators = [Component({
            selector: 'app-desk-detail',
            imports: [CommonHeaderPage, IconComponent, IonContent, TabBarComponent],
            templateUrl: './desk-detail.component.html',
            styleUrl: './desk-detail.component.css',
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var DeskDetailComponent = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            DeskDetailComponent = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        /** In blocks, with a line between them. */
        facts = input.required();
        tabs = input.required();
        selectedSegment = model.required();
        site = input.required();
        queries = contentChild(DeskQueriesComponent);
        showQueryPage = computed(() => !!this.queries()?.showQueryPage());
        backButton = inject(BackButton);
        /** On a phone the facts fold away, or an opened tab would show nothing of its content. */
        isWide = signal(true);
        constructor() {
            // Desk users get no key at their sign-in, and a download that has to wait for it may be blocked.
            void inject(GatewayKey).fetch();
            const wide = matchMedia('(width >= 768px)');
            const follow = () => this.isWide.set(wide.matches);
            follow();
            wide.addEventListener('change', follow);
            inject(DestroyRef).onDestroy(() => wide.removeEventListener('change', follow));
        }
    };
    return DeskDetailComponent = _classThis;
})();
export { DeskDetailComponent };
