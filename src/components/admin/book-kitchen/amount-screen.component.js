import { __esDecorate, __runInitializers } from "tslib";
import { Component, inject, input, linkedSignal } from '@angular/core';
import { quotationStep } from '@services/admin/book-kitchen/booking-steps';
import { olderSubmitter } from '@services/admin/requests/older-submitter';
import { UPDATING_SITES } from '@services/admin/sites/site-looks';
import { Sites } from '@services/admin/sites/sites';
import { onBack } from '@services/navigation/back-button';
import { Navigation } from '@services/navigation/navigation';
import { screenCloser } from '@services/navigation/screen-hooks';
import { amountOf, amountText, INVALID_AMOUNT, readAmount } from '@services/values/amounts';
import { textOf } from '@services/values/held';
import { AmountDirective } from '../../ui/form/amount.directive';
import { FormPageComponent } from '../../ui/form/form-page.component';
/** The service takes an amount that comes alone as the site's whole value, whatever the screen calls it. */
export const singleAmount = (heading, prompt) => ({
    heading,
    fields: [{ prompt }],
    step: (TOTAL_SITE_VALUE) => quotationStep({ TOTAL_SITE_VALUE }),
});
/** A whole screen that asks for one or two amounts of rupees, and records them on the site. */
let AmountScreenComponent = (() => {
    let _classDecorators = [Component({
            selector: 'app-amount-screen',
            imports: [AmountDirective, FormPageComponent],
            template: `
    <app-form-page
      class="short"
      [heading]="screen().heading"
      [subheading]="textOf(site().CUSTOMER_NAME)"
      [enterSubmits]="!screen().done"
      (submitted)="popScreen()"
    >
      <div class="side-by-side">
        @for (field of screen().fields; track field.prompt; let position = $index) {
          <label class="card">
            <span class="prompt">{{ field.prompt }}</span>
            <span class="amount">
              <span class="muted" aria-hidden="true">Rs</span>
              <input
                #text
                appAmount
                required
                [value]="entries()[position]!"
                (valueChange)="enter(position, $event)"
                (focus)="text.select()"
              />
            </span>
          </label>
        }
      </div>
      <button actions class="button primary">{{ screen().submitText ?? 'Submit' }}</button>
    </app-form-page>
  `,
            styles: `
    :host {
      display: contents;
    }

    .prompt {
      font-size: var(--text-large);
      font-weight: 600;
    }

    .amount {
      display: flex;
      align-items: center;
      gap: var(--space-2);
      max-width: 360px;
    }
  `,
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var AmountScreenComponent = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            AmountScreenComponent = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        site = input.required();
        screen = input.required();
        sites = inject(Sites);
        submit = olderSubmitter();
        close = screenCloser();
        textOf = textOf;
        entries = linkedSignal(() => this.screen().fields.map(({ starts }) => (starts ? amountText(this.site()[starts]) : '0')));
        constructor() {
            const navigation = inject(Navigation);
            onBack(() => navigation.openAnew('DesigndetailviewPage', { param1: this.site() }));
        }
        enter(position, text) {
            this.entries.update((entries) => entries.with(position, text));
        }
        popScreen() {
            const { fields, step, done = this.close } = this.screen();
            const entries = this.entries();
            const amounts = entries.map((text) => amountOf(text) ?? 0);
            void this.submit({
                errorTitle: 'Error',
                checks: fields.flatMap(({ refusal = 'Amount should not be 0.' }, position) => [
                    [readAmount(entries[position]) !== undefined, INVALID_AMOUNT],
                    [!!amounts[position], refusal],
                ]),
                send: () => this.sites.update(this.site(), step(...amounts), UPDATING_SITES),
                done,
            });
        }
    };
    return AmountScreenComponent = _classThis;
})();
export { AmountScreenComponent };
