import { __esDecorate, __runInitializers } from "tslib";
import { Component, inject, input } from '@angular/core';
import { Overlays } from '@services/feedback/overlays';
import { IconComponent } from '../../ui/icon/icon.component';
import { ProfilePopoverPage } from './profile-popover.component';
/** The top bar of the desk screens, which have no side menu. Its content goes where a list has its title. */
let CommonHeaderPage = (() => {
    let _classDecorators = [Component({
            selector: 'page-common-header',
            imports: [IconComponent],
            host: { class: 'bar', role: 'banner' },
            template: `
    <img src="assets/imgs/logo.svg" alt="Zivav" width="32" height="32" />
    @if (showHeader()) {
      <h1>{{ headerName() }}</h1>
    }
    <ng-content />
    <button type="button" aria-label="Profile" (click)="openProfilePopover($event)">
      <app-icon name="user" /><app-icon name="expand" />
    </button>
  `,
            styles: `
    :host {
      display: flex;
      align-items: center;
      gap: var(--space-3);
      min-height: calc(56px + var(--safe-top));
      padding-top: var(--safe-top);
      border-bottom: 1px solid var(--line);
    }

    button {
      --size: 14px;
      flex: none;
      min-width: var(--touch);
      height: var(--touch);
      margin-left: auto;
      color: var(--accent);

      :first-child {
        --size: 32px;
      }
    }
  `,
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var CommonHeaderPage = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            CommonHeaderPage = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        headerName = input('');
        showHeader = input(false);
        overlays = inject(Overlays);
        openProfilePopover(anchor) {
            const cssClass = 'common-profile-popover';
            void this.overlays.present(ProfilePopoverPage, { kind: 'popover', label: 'Profile', cssClass, anchor });
        }
    };
    return CommonHeaderPage = _classThis;
})();
export { CommonHeaderPage };
