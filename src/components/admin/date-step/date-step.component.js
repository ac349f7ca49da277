import { __esDecorate, __runInitializers } from "tslib";
import { Component, inject, input, model, output } from '@angular/core';
import { Dialogs } from '@services/feedback/dialogs';
import { compareDates, firstDayOfYear, lastDayOfYear } from '@services/values/dates';
import { DateFieldComponent } from '../../ui/form/date-field.component';
import { FieldComponent } from '../../ui/form/field.component';
import { FormPageComponent } from '../../ui/form/form-page.component';
/**
 * A whole screen that asks for one day: question, date field and "Submit". Its content stands above the question.
 *
 *     <app-date-step heading="Follow up date" question="When …?" missingText="…" pastTitle="…"
 *       [(day)]="day" (picked)="save($event)" />
 */
let DateStepComponent = (() => {
    let _classDecorators = [Component({
            selector: 'app-date-step',
            imports: [DateFieldComponent, FieldComponent, FormPageComponent],
            template: `
    <app-form-page
      class="short"
      [heading]="heading()"
      [subheading]="subheading()"
      [enterSubmits]="enterSubmits()"
      (submitted)="submit()"
    >
      <ng-content />
      @if (isOpen()) {
        <section class="card">
          <h2>{{ question() }}</h2>
          <div class="fields">
            <app-field [label]="label()" [mandatory]="!!missingText()">
              <app-date-field
                format="month-first"
                [earliest]="earliest()"
                [latest]="latest()"
                [(value)]="day"
              />
            </app-field>
          </div>
        </section>
      }
      <button actions class="button primary" [disabled]="!isOpen()">{{ submitText() }}</button>
    </app-form-page>
  `,
            styles: ':host { display: contents; } h2 { text-wrap: balance; }',
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var DateStepComponent = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            DateStepComponent = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        heading = input.required();
        /** Usually the customer's name. */
        subheading = input();
        question = input.required();
        label = input('Date');
        submitText = input('Submit');
        /** "YYYY-MM-DD", or empty. */
        day = model('');
        /** The calendar runs from 1 January to the end of next year, unless these say otherwise; "" is no bound. */
        earliest = input(firstDayOfYear(0));
        latest = input(lastDayOfYear(1));
        /** The text of the "Error" alert for a submit without a day. Without it, the day may stay empty. */
        missingText = input();
        /** The title of the alert for a day before today. Without it, such a day passes. */
        pastTitle = input();
        /** Only where a question follows, or the day can simply be sent again. */
        enterSubmits = input(false);
        /** While false there is no question and no field, and the button is disabled. */
        isOpen = input(true);
        /** A submit with a day that has passed both checks. */
        picked = output();
        dialogs = inject(Dialogs);
        submit() {
            const day = this.day();
            if (!day && this.missingText())
                void this.dialogs.notice('Error', this.missingText());
            else if (this.pastTitle() && !compareDates(day))
                void this.dialogs.notice(this.pastTitle());
            else
                this.picked.emit(day);
        }
    };
    return DateStepComponent = _classThis;
})();
export { DateStepComponent };
