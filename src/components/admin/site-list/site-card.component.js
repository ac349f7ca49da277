import { __esDecorate, __runInitializers } from "tslib";
import { Component, computed, inject, input, output } from '@angular/core';
import { OutsideApps } from '@services/device/outside-apps';
import { textOf } from '@services/values/held';
import { FactComponent } from '../../ui/cards/fact.component';
import { IconButtonComponent } from '../../ui/icon/icon-button.component';
import { IconComponent } from '../../ui/icon/icon.component';
import { cellsOf } from './card-cells';
let SiteCardComponent = (() => {
    let _classDecorators = [Component({
            selector: 'app-site-card',
            imports: [FactComponent, IconButtonComponent, IconComponent],
            templateUrl: './site-card.component.html',
            styleUrl: './site-card.component.css',
            host: { role: 'article', '[attr.aria-label]': 'name()', '[attr.data-tone]': 'tone()' },
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var SiteCardComponent = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            SiteCardComponent = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        site = input.required();
        tone = input.required();
        look = input.required();
        opened = output();
        queries = output();
        more = output();
        outside = inject(OutsideApps);
        textOf = textOf;
        name = computed(() => textOf(this.site().CUSTOMER_NAME) || `Site ${this.site().SITE_ID}`);
        cells = computed(() => cellsOf(this.site(), this.tone(), this.look()));
        hasNewQueries = computed(() => !!Number(this.site().NEW_QUERIES));
    };
    return SiteCardComponent = _classThis;
})();
export { SiteCardComponent };
