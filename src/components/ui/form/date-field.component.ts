import { Component, computed, inject, input, model, output } from '@angular/core';
import type { FormValueControl } from '@angular/forms/signals';
import { isPlatformNative } from '@services/device/platform';
import { Overlays } from '@services/feedback/overlays';
import { DATE_PICKER_FORMATS } from '@services/values/date-picker-format';
import { backEndDate, writeDate } from '@services/values/dates';
import { parse } from 'date-fns';
import { IconButtonComponent } from '../icon/icon-button.component';
import { CalendarComponent, isWithin } from './calendar.component';

/** A day, picked from a calendar or typed. Its value and its limits are "YYYY-MM-DD", or empty. */
@Component({
  selector: 'app-date-field',
  imports: [IconButtonComponent],
  host: { class: 'with-button' },
  template: `
    <input
      #text
      autocomplete="off"
      [attr.inputmode]="isPlatformNative ? 'none' : null"
      [placeholder]="placeholder()"
      [value]="shown()"
      [disabled]="disabled()"
      (change)="readTyped(text)"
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
})
export class DateFieldComponent implements FormValueControl<string> {
  readonly value = model('');
  readonly format = input<keyof typeof DATE_PICKER_FORMATS>('numeric-month');
  readonly earliest = input('');
  readonly latest = input('');
  /** Whether the limits also bind a typed day, or only the calendar. */
  readonly limitsTyping = input(true);
  readonly placeholder = input('Select Date');
  readonly disabled = input(false);
  readonly touch = output();

  private readonly overlays = inject(Overlays);
  private readonly patterns = computed(() => DATE_PICKER_FORMATS[this.format()]);
  private readonly range = computed(() => ({ earliest: this.earliest(), latest: this.latest() }));

  protected readonly isPlatformNative = isPlatformNative;
  protected readonly shown = computed(() => writeDate(this.value(), this.patterns().display.dateInput));

  /** A text that is no allowed day gives way to the last one that was. */
  protected readTyped(text: HTMLInputElement): void {
    const typed = text.value.trim();
    const readAs = ({ dateInput }: { dateInput: string }) => backEndDate(parse(typed, dateInput, new Date()));
    const day = readAs(this.patterns().parse) || readAs(this.patterns().display);
    const isAllowed = !this.limitsTyping() || isWithin(day, this.range());
    if (!typed || (/\d{4}$/.test(typed) && day && isAllowed)) this.value.set(day);
    text.value = this.shown();
  }

  protected async openCalendar(anchor: Event): Promise<void> {
    const day = await this.overlays.present<string>(CalendarComponent, {
      kind: 'popover',
      label: 'Calendar',
      cssClass: 'calendar-popover',
      // A phone has no room beside the field.
      anchor: isPlatformNative ? undefined : anchor,
      inputs: { selected: this.value(), range: this.range(), format: this.patterns() },
    });
    if (day !== undefined) this.value.set(day);
  }
}
