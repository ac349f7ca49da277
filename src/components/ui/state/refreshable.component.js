import { __esDecorate, __runInitializers } from "tslib";
import { Component, output } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { IonRefresher } from '@ionic/angular/ion-refresher';
import { IonRefresherContent } from '@ionic/angular/ion-refresher-content';
/** The scrolling body of a screen that can be pulled down to load it again. */
let RefreshableComponent = (() => {
    let _classDecorators = [Component({
            selector: 'app-refreshable',
            imports: [IonContent, IonRefresher, IonRefresherContent],
            styles: ':host { display: contents; }',
            template: `
    <ion-content>
      <ion-refresher #refresher slot="fixed" (ionRefresh)="refresh.emit(); refresher.complete()">
        <ion-refresher-content pullingText="Pull to refresh" refreshingText="Refreshing..." />
      </ion-refresher>
      <ng-content />
    </ion-content>
  `,
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var RefreshableComponent = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            RefreshableComponent = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        refresh = output();
    };
    return RefreshableComponent = _classThis;
})();
export { RefreshableComponent };
