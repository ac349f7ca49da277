import { __esDecorate, __runInitializers } from "tslib";
import { Component, computed, inject, input, linkedSignal } from '@angular/core';
import { Overlays } from '@services/feedback/overlays';
import { shownDay } from '@services/values/dates';
import { IconComponent } from '../../ui/icon/icon.component';
import { ACTION_ICONS } from './design-host';
import { DesignMenuComponent } from './design-menu.component';
const PICTURE_LINK = /\.(jpg|jpeg|png|PNG)$/;
/** One design with its actions. Cards stand in a `.design-grid`. */
let DesignCardComponent = (() => {
    let _classDecorators = [Component({
            selector: 'app-design-card',
            imports: [IconComponent],
            templateUrl: './design-card.component.html',
            styleUrl: './design-card.component.css',
            host: { role: 'article', '[attr.aria-label]': 'project().name' },
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var DesignCardComponent = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            DesignCardComponent = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        project = input.required();
        actions = input.required();
        overlays = inject(Overlays);
        icons = ACTION_ICONS;
        /** Each word is part of the control's whole name. */
        footer = [
            { name: 'openPlanner', word: '3D' },
            { name: 'downloadQuotation', word: 'Quotation' },
            { name: 'downloadRenders', word: 'Images' },
            { name: 'deleteProject', word: 'Delete' },
        ];
        marks = computed(() => this.actions().host.marks?.() ?? 'none');
        createdOn = computed(() => shownDay(this.project().createdOn));
        /** Emptied when the picture can't be loaded. */
        picture = linkedSignal(() => {
            const link = this.project().imageUrl ?? '';
            return this.actions().host.showsAnyLink || PICTURE_LINK.test(link) ? link : '';
        });
        run(action) {
            void this.actions().designService(action, this.project());
        }
        async openMenu(anchor) {
            const { host, texts } = this.actions();
            const chosen = await this.overlays.present(DesignMenuComponent, {
                kind: 'popover',
                label: 'Design actions',
                cssClass: 'design-menu',
                anchor,
                inputs: { actions: ['project2DReport', 'techCheckError', ...(host.menu?.() ?? [])], labels: texts },
            });
            if (chosen)
                this.run(chosen);
        }
    };
    return DesignCardComponent = _classThis;
})();
export { DesignCardComponent };
