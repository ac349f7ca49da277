import { __esDecorate, __runInitializers } from "tslib";
import { Component, inject, input } from '@angular/core';
import { MenuController } from '@ionic/angular/menu-controller';
import { BackButton } from '@services/navigation/back-button';
import { IconButtonComponent } from '../icon/icon-button.component';
import { UnsentFilesComponent } from '../state/unsent-files.component';
/** The top bar of a screen. Its content goes to the right end; a `logo` goes before the title. */
let PageHeaderComponent = (() => {
    let _classDecorators = [Component({
            selector: 'app-page-header',
            imports: [IconButtonComponent, UnsentFilesComponent],
            styleUrl: './page-header.component.css',
            host: { class: 'bar', role: 'banner' },
            template: `
    @if (start() === 'menu') {
      <button appIconButton="menu" label="Menu" (click)="openMenu()"></button>
    } @else {
      <button appIconButton="back" label="Back" data-back (click)="back.leaveScreen()"></button>
    }
    <ng-content select="[logo]" />
    <div class="titles">
      <h1>{{ heading() }}</h1>
      @if (subheading()) {
        <p>{{ subheading() }}</p>
      }
    </div>
    <ng-content />
    <app-unsent-files />
  `,
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var PageHeaderComponent = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            PageHeaderComponent = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        heading = input.required();
        subheading = input();
        /** The arrow runs the screen's own back action (`onBack`) where it has one. */
        start = input('back');
        menu = inject(MenuController);
        back = inject(BackButton);
        openMenu() {
            void this.menu.open('menu1');
        }
    };
    return PageHeaderComponent = _classThis;
})();
export { PageHeaderComponent };
