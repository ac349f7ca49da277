import { __esDecorate, __runInitializers } from "tslib";
import { Component, computed, input, output } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { PageHeaderComponent } from '../page-header/page-header.component';
import { LoadFailedComponent } from '../state/load-failed.component';
import { ByButtonOnlyDirective } from './by-button-only.directive';
/**
 * A screen that is one form or one view. Its content, and in the footer the part marked `actions`, show only once
 * what it `needs` has been read: an empty form that was saved would replace the stored one unseen.
 * In a wide window, one of the class `short` is a narrow column with its buttons right below.
 */
let FormPageComponent = (() => {
    let _classDecorators = [Component({
            selector: 'app-form-page',
            imports: [ByButtonOnlyDirective, IonContent, LoadFailedComponent, PageHeaderComponent],
            template: `
    <app-page-header [heading]="heading()" [subheading]="subheading()" />
    <form
      class="screen-form"
      novalidate
      [appByButtonOnly]="!enterSubmits()"
      (submit)="$event.preventDefault(); submitted.emit()"
    >
      <ion-content>
        <div class="page">
          @if (state() === 'answered') {
            @if (notice()) {
              <p class="notice" role="alert">{{ notice() }}</p>
            }
            <ng-content />
          } @else if (state() === 'failed') {
            <app-load-failed text="This could not be loaded." (retry)="needs()?.retry()" />
          }
        </div>
      </ion-content>
      @if (state() === 'answered') {
        <footer class="bar footer"><ng-content select="[actions]" /></footer>
      }
    </form>
  `,
            styles: `
    :host {
      display: contents;
    }

    .footer:empty {
      display: none;
    }

    @media (width >= 768px) {
      :host(.short) {
        --page-width: 720px;

        ion-content {
          flex: 0 1 auto;
          height: auto;
          min-height: 0;
          contain: style;
        }

        ion-content::part(scroll) {
          position: relative;
          height: 100%;
        }

        .page {
          padding-bottom: var(--space-2);
        }

        .footer {
          display: flex;
          flex: 1 0 auto;
          align-items: start;
          border: 0;
          background: var(--page);
        }
      }
    }
  `,
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var FormPageComponent = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            FormPageComponent = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        heading = input.required();
        subheading = input();
        needs = input();
        /** What the person must know of a submit that went through in part. */
        notice = input();
        /** Only where a question follows, or the form can simply be sent again. */
        enterSubmits = input(false);
        /** The submit button was pressed, or Enter. */
        submitted = output();
        state = computed(() => this.needs()?.state() ?? 'answered');
    };
    return FormPageComponent = _classThis;
})();
export { FormPageComponent };
