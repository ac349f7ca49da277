import { __esDecorate, __runInitializers } from "tslib";
import { Component, inject, input } from '@angular/core';
import { Toasts } from '@services/feedback/toasts';
import { Navigation } from '@services/navigation/navigation';
import { parseSiteLocation } from '@services/values/site-location';
import { IconComponent } from '../../ui/icon/icon.component';
/** The site's complete address, once one is recorded, with the link that opens the route to it. */
let SiteAddressCardComponent = (() => {
    let _classDecorators = [Component({
            selector: 'app-site-address-card',
            imports: [IconComponent],
            template: `
    @if (lead().COMPLETE_SITE_ADDRESS_YN === 'YES') {
      <section class="card">
        <h2>{{ heading() }}</h2>
        <p>{{ lead().COMPLETE_SITE_ADDRESS }}</p>
        <button type="button" class="link" (click)="moveDestinationRoute()">
          <app-icon name="location" />{{ lead().COMPLETE_SITE_ADDRESS_LOCATION_URL }}
        </button>
      </section>
    }
  `,
            styles: `
    :host {
      display: contents;
      user-select: text;
    }

    .link {
      justify-self: start;
    }
  `,
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var SiteAddressCardComponent = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            SiteAddressCardComponent = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        lead = input.required();
        heading = input.required();
        navigation = inject(Navigation);
        toasts = inject(Toasts);
        moveDestinationRoute() {
            const destination = parseSiteLocation(this.lead().COMPLETE_SITE_ADDRESS_LOCATION_URL);
            if (destination)
                void this.navigation.push('SiteDirectionPage', destination);
            else
                this.toasts.showToast('No location has been recorded for this site.');
        }
    };
    return SiteAddressCardComponent = _classThis;
})();
export { SiteAddressCardComponent };
