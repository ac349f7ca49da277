import { __esDecorate, __runInitializers } from "tslib";
import { afterRenderEffect, Component, computed, input, linkedSignal, model, output, viewChildren, } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { textOf } from '@services/values/held';
import { stageName } from '../../leads/lead-list/stage-badge';
import { PageHeaderComponent } from '../../ui/page-header/page-header.component';
import { EmptyStateComponent } from '../../ui/state/empty-state.component';
import { LoadFailedComponent } from '../../ui/state/load-failed.component';
/** A whole screen: a site's comments, and the field for a new one. Its content goes above that field. */
let CommentThreadComponent = (() => {
    let _classDecorators = [Component({
            selector: 'app-comment-thread',
            imports: [EmptyStateComponent, IonContent, LoadFailedComponent, PageHeaderComponent],
            templateUrl: './comment-thread.component.html',
            styleUrl: './comment-thread.component.css',
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var CommentThreadComponent = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            CommentThreadComponent = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        heading = input.required();
        /** Names the field. */
        label = input.required();
        site = input.required();
        thread = input.required();
        /** The stages that get a badge. */
        badged = input.required();
        disabled = input(false);
        comment = model.required();
        send = output();
        retry = output();
        blocks = viewChildren('block');
        /** They stay in sight while they are read again. */
        lastRead = linkedSignal({
            source: () => this.thread().value(),
            computation: (rows, before) => rows ?? before?.value ?? [],
        });
        customer = computed(() => textOf(this.site().CUSTOMER_NAME));
        rows = computed(() => this.lastRead().filter(({ BODY }) => BODY !== 'Image Uploaded'));
        constructor() {
            afterRenderEffect(() => this.blocks().at(-1)?.nativeElement.scrollIntoView({ block: 'nearest' }));
        }
        badgeOf({ STAGE }) {
            const stage = this.badged().find((one) => one === STAGE);
            return stage ? stageName(stage) : '';
        }
    };
    return CommentThreadComponent = _classThis;
})();
export { CommentThreadComponent };
