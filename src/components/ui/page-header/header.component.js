import { __esDecorate, __runInitializers } from "tslib";
/* eslint-disable @angular-eslint/no-output-on-prefix -- the outputs' names are settled */
import { Component, inject, input, output } from '@angular/core';
import { UserService } from '@services/session/user.service';
import { IconButtonComponent } from '../icon/icon-button.component';
import { PageHeaderComponent } from './page-header.component';
/** The top bar of the stage lists. */
let HeaderComponent = (() => {
    let _classDecorators = [Component({
            selector: 'header-component',
            imports: [PageHeaderComponent, IconButtonComponent],
            template: `
    <app-page-header start="menu" [heading]="labelName()">
      @if (!user.ISADMIN() && user.DESIGNATION() !== 'ZOREZ_CVT') {
        <button appIconButton="notifications" label="Notifications" (click)="moveToNotification()"></button>
      }
      <button appIconButton="sort" label="Sort" (click)="filterPopOver($event)"></button>
    </app-page-header>
  `,
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var HeaderComponent = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            HeaderComponent = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        labelName = input.required();
        onNotificationClick = output();
        onFilterClick = output();
        user = inject(UserService);
        moveToNotification() {
            this.onNotificationClick.emit();
        }
        filterPopOver(event) {
            this.onFilterClick.emit(event);
        }
    };
    return HeaderComponent = _classThis;
})();
export { HeaderComponent };
