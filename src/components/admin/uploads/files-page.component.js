import { __esDecorate, __runInitializers } from "tslib";
import { Component, input } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { PageHeaderComponent } from '../../ui/page-header/page-header.component';
import { EmptyStateComponent } from '../../ui/state/empty-state.component';
/**
 * A screen of recorded files. It loads the list once, and says when it is empty. A tab bar goes below
 * the header, the part marked `actions` into the footer.
 */
let FilesPageComponent = (() => {
    let _classDecorators = [Component({
            selector: 'app-files-page',
            imports: [EmptyStateComponent, IonContent, PageHeaderComponent],
            template: `
    <app-page-header [heading]="heading()" [subheading]="customer() ?? undefined" />
    <ng-content select="app-tab-bar" />
    <ion-content>
      <div class="page">
        @if (list().state() === 'answered' && !list().rows().length) {
          <app-empty-state text="Nothing has been uploaded yet." />
        }
        <ng-content />
      </div>
    </ion-content>
    <footer class="bar footer"><ng-content select="[actions]" /></footer>
  `,
            styles: `
    :host {
      display: contents;
    }

    .footer {
      align-items: end;

      &:empty {
        display: none;
      }
    }
  `,
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var FilesPageComponent = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            FilesPageComponent = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        heading = input.required();
        customer = input();
        list = input.required();
        ngOnInit() {
            void this.list().load();
        }
    };
    return FilesPageComponent = _classThis;
})();
export { FilesPageComponent };
