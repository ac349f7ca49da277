import { __esDecorate, __runInitializers } from "tslib";
import { Component, computed, input, model } from '@angular/core';
import { TabBarComponent } from '../../ui/segments/tab-bar.component';
import { DeskPicturesComponent } from './desk-pictures.component';
export const REFERENCE_TABS = [
    { value: 'captureImage', label: 'Capture reference images', pictures: 'LEAD_CREATION' },
    { value: 'siteImage', label: 'Site measurement images', pictures: 'SITE_VISIT_KITCHEN_MEASUREMENT' },
];
export const PROJECT_TAB = { value: 'projectDesign', label: 'Project' };
/** The sub-tabs of "Project Documents". Each has its own list, which loads whenever it is chosen. */
let DeskDocumentsComponent = (() => {
    let _classDecorators = [Component({
            selector: 'app-desk-documents',
            imports: [DeskPicturesComponent, TabBarComponent],
            host: { class: 'card' },
            styles: `
    :host {
      padding-top: var(--space-1);
    }

    @media (width < 768px) {
      :host app-tab-bar {
        display: grid;
        grid-template-columns: repeat(2, 1fr);
      }
    }
  `,
            template: `
    <app-tab-bar
      class="wrapping"
      [tabs]="tabs()"
      [selected]="selectedChildSegment()"
      (tapped)="selectedChildSegment.set($event)"
    />
    @if (pictures(); as eventType) {
      <app-desk-pictures
        [site]="site()"
        [eventType]="eventType"
        [plain]="plain()"
        [hasViewer]="hasViewer()"
      />
    }
    <ng-content />
  `,
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var DeskDocumentsComponent = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            DeskDocumentsComponent = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        site = input.required();
        tabs = input.required();
        selectedChildSegment = model.required();
        /** A file of an unknown kind has no face. */
        plain = input(false);
        /** For the pictures of its picture lists. */
        hasViewer = input(true);
        pictures = computed(() => this.tabs().find(({ value }) => value === this.selectedChildSegment())?.pictures);
    };
    return DeskDocumentsComponent = _classThis;
})();
export { DeskDocumentsComponent };
