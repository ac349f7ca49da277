import { __esDecorate, __runInitializers } from "tslib";
import { Component, inject, input } from '@angular/core';
import { IconButtonComponent } from '@components/ui/icon/icon-button.component';
import { IconComponent } from '@components/ui/icon/icon.component';
import { LoadFailedComponent } from '@components/ui/state/load-failed.component';
import { StoredLinks } from '@services/files/stored-links';
/** The packing lists of a dispatched order, folded away at first. */
let PackingListComponent = (() => {
    let _classDecorators = [Component({
            selector: 'app-packing-list',
            imports: [IconButtonComponent, IconComponent, LoadFailedComponent],
            template: `
    <details class="card">
      <summary>
        <h2>Packing List</h2>
        <app-icon name="expand" />
      </summary>
      @if (rows().state() === 'failed') {
        <app-load-failed
          text="The packing list could not be loaded."
          [inline]="true"
          (retry)="rows().retry()"
        />
      } @else {
        <div class="lines">
          @for (row of rows().value(); track $index) {
            <div>
              <app-icon name="documents" />
              <span>{{ row.text }}</span>
              <button
                appIconButton="download"
                [label]="'Download ' + row.text"
                (click)="links.downloadFileFromLink(row.link)"
              ></button>
            </div>
          } @empty {
            <p class="muted">{{ rows().value() ? 'No packing list yet.' : 'Loading…' }}</p>
          }
        </div>
      }
    </details>
  `,
            styles: `
    span {
      flex: 1;
    }

    app-load-failed {
      margin-bottom: var(--space-3);
    }
  `,
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var PackingListComponent = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            PackingListComponent = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        rows = input.required();
        links = inject(StoredLinks);
    };
    return PackingListComponent = _classThis;
})();
export { PackingListComponent };
