import { __esDecorate, __runInitializers } from "tslib";
import { Component, computed, forwardRef, inject, input, model, output, viewChild, } from '@angular/core';
import { transformedValue } from '@angular/forms/signals';
import { isPlatformNative } from '@services/device/platform';
import { Overlays } from '@services/feedback/overlays';
import { DATE_PICKER_FORMATS } from '@services/values/date-picker-format';
import { readDay, today, writeDate } from '@services/values/dates';
import { IconButtonComponent } from '../icon/icon-button.component';
import { CalendarComponent, isWithin } from './calendar.component';
import { TypedText } from './typed-text';
/**
 * A day, picked from a calendar or typed in any usual way. Its value and its limits are "YYYY-MM-DD", or empty. A text
 * that is no allowed day stays, with a word about it, and holds up the steps of its form or of its stage detail: the
 * value is empty meanwhile, and would wipe the stored day.
 */
let DateFieldComponent = (() => {
    let _classDecorators = [Component({
            selector: 'app-date-field',
            imports: [IconButtonComponent],
            providers: [{ provide: TypedText, useExisting: forwardRef(() => DateFieldComponent) }],
            host: { class: 'with-button' },
            template: `
    <input
      #text
      autocomplete="off"
      [attr.inputmode]="isPlatformNative ? 'none' : null"
      [placeholder]="placeholder()"
      [value]="typed()"
      [disabled]="disabled()"
      (change)="take(text.value)"
      (click)="openCalendar($event)"
      (blur)="touch.emit()"
    />
    <button
      appIconButton="calendar"
      label="Open calendar"
      [disabled]="disabled()"
      (click)="openCalendar($event)"
    ></button>
  `,
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var DateFieldComponent = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            DateFieldComponent = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        value = model('');
        format = input('numeric-month');
        earliest = input('');
        latest = input('');
        /** Whether the limits also bind a typed day, or only the calendar. */
        limitsTyping = input(true);
        placeholder = input('Select Date');
        disabled = input(false);
        touch = output();
        overlays = inject(Overlays);
        box = viewChild.required('text');
        patterns = computed(() => DATE_PICKER_FORMATS[this.format()]);
        range = computed(() => ({ earliest: this.earliest(), latest: this.latest() }));
        isPlatformNative = isPlatformNative;
        typed = transformedValue(this.value, {
            parse: (text) => {
                const day = readDay(text);
                const isAllowed = day ? !this.limitsTyping() || isWithin(day, this.range()) : !text.trim();
                return isAllowed ? { value: day } : { value: '', error: { kind: 'day', message: this.wish(day) } };
            },
            format: (day) => this.write(day),
        });
        problem = computed(() => this.typed.parseErrors()[0]?.message);
        take(text) {
            this.typed.set(text);
            if (this.problem())
                this.holdUpSteps();
            else
                this.typed.set(this.write(this.value()));
            // The binding doesn't notice when the same day was typed in another way.
            this.box().nativeElement.value = this.typed();
        }
        async openCalendar(anchor) {
            const day = await this.overlays.present(CalendarComponent, {
                kind: 'popover',
                label: 'Calendar',
                cssClass: 'calendar-popover',
                // A phone has no room beside the field.
                anchor: isPlatformNative ? undefined : anchor,
                inputs: { selected: this.value(), range: this.range(), format: this.patterns() },
            });
            if (day !== undefined)
                this.take(day);
        }
        write(day) {
            return writeDate(day, this.patterns().display.dateInput);
        }
        /** What is wanted in place of a text that is no day, or of a `day` that isn't allowed. */
        wish(day) {
            const [earliest, latest] = [this.write(this.earliest()), this.write(this.latest())];
            if (!day)
                return `Please enter a day, such as ${this.write(today())}.`;
            if (!latest)
                return `Please enter a day from ${earliest} on.`;
            return earliest
                ? `Please enter a day from ${earliest} to ${latest}.`
                : `Please enter a day up to ${latest}.`;
        }
        /** Most steps take values and know no form, so they can't see that one of these is missing. */
        holdUpSteps() {
            const steps = this.box().nativeElement.closest('form, app-detail-frame');
            steps?.addEventListener(steps.matches('form') ? 'submit' : 'click', this.stopStep, { capture: true });
        }
        stopStep = (event) => {
            const box = this.box().nativeElement;
            const isStep = event.type === 'submit' || !!event.target.closest('.footer .button');
            if (!isStep || !this.problem() || !box.isConnected)
                return;
            event.preventDefault();
            event.stopImmediatePropagation();
            box.focus();
        };
    };
    return DateFieldComponent = _classThis;
})();
export { DateFieldComponent };
