import {
  Component,
  computed,
  type ElementRef,
  forwardRef,
  inject,
  input,
  model,
  output,
  signal,
  viewChild,
} from '@angular/core';
import { type FormValueControl, transformedValue } from '@angular/forms/signals';
import { isOnPhone } from '@services/device/platform';
import { holdsEntries } from '@services/navigation/leave-question';
import { DATE_PICKER_FORMATS } from '@services/values/date-picker-format';
import { readDay, today, writeDate } from '@services/values/dates';
import { Overlays } from '@services/views/overlays';
import { IconButtonComponent } from '../icon/icon-button.component';
import { CalendarComponent, type DayRange, isWithin } from './calendar.component';
import { stepGuard } from './step-guard';
import { TypedText } from './typed-text';

/**
 * The first or the last allowed day. One that depends on today's date is a function, such as `today`, since a
 * screen can stay open overnight.
 */
export type DayLimit = string | (() => string);

const dayOf = (limit: DayLimit) => (typeof limit === 'string' ? limit : limit());

/**
 * A field for a day, typed in any usual way or picked from a calendar. Its value and its limits are
 * "YYYY-MM-DD", or empty. A text that is no allowed day stays with a message and stops the steps that would
 * send it, while the value remains the last allowed day.
 */
@Component({
  selector: 'app-date-field',
  imports: [IconButtonComponent],
  providers: [{ provide: TypedText, useExisting: forwardRef(() => DateFieldComponent) }],
  host: { class: 'with-button' },
  template: `
    <input
      #text
      autocomplete="off"
      [attr.inputmode]="isOnPhone ? 'none' : null"
      [placeholder]="isTypedIn() ? howToType() : placeholder()"
      [value]="typed()"
      [disabled]="disabled()"
      (input)="foresee(text.value)"
      (change)="take(text.value)"
      (click)="isOnPhone && openCalendar($event)"
      (focus)="isTypedIn.set(!isOnPhone)"
      (blur)="isTypedIn.set(false); touch.emit()"
    />
    <button
      appIconButton="calendar"
      label="Open calendar"
      [disabled]="disabled()"
      (click)="openCalendar($event)"
    ></button>
  `,
})
export class DateFieldComponent implements FormValueControl<string>, TypedText {
  readonly value = model('');
  readonly format = input<keyof typeof DATE_PICKER_FORMATS>('numeric-month');
  readonly earliest = input<DayLimit>('');
  readonly latest = input<DayLimit>('');
  /** Whether the limits also bind a typed day, or only the calendar. */
  readonly limitsTyping = input(true);
  readonly placeholder = input('Select Date');
  readonly disabled = input(false);
  readonly touch = output();

  private readonly overlays = inject(Overlays);
  private readonly box = viewChild.required<ElementRef<HTMLInputElement>>('text');
  private readonly patterns = computed(() => DATE_PICKER_FORMATS[this.format()]);

  protected readonly isOnPhone = isOnPhone;
  protected readonly isTypedIn = signal(false);
  /** "DD-MM-YYYY". Where a click opens no calendar, this stands in the empty field after the click. */
  protected readonly howToType = computed(() => this.patterns().parse.dateInput.toUpperCase());
  protected readonly typed = transformedValue<string, string>(this.value, {
    parse: (text) => {
      const isAllowed = (day: string) => !this.limitsTyping() || isWithin(day, this.range());
      const day = readDay(text, isAllowed);
      return (day ? isAllowed(day) : !text.trim())
        ? { value: day }
        : { error: { kind: 'day', message: this.wish(day) } };
    },
    format: (day) => this.write(day),
  });
  readonly problem = computed(() => this.typed.parseErrors()[0]?.message);

  constructor() {
    holdsEntries({ exist: () => !!this.problem(), discard: () => this.typed.set(this.write(this.value())) });
  }

  /** Takes the day as soon as it is typed in full, so that a button that waits for it is enabled at once. */
  protected foresee(text: string): void {
    const day = /\D\d{4}$/.test(text) && readDay(text);
    if (day && isWithin(day, this.range())) this.typed.set(text);
  }

  protected take(text: string): void {
    this.typed.set(text);
    if (this.problem()) this.holdUpSteps();
    else this.typed.set(this.write(this.value()));
    // Writes the text itself, as the binding sees no change when the same day was typed in another way.
    this.box().nativeElement.value = this.typed();
  }

  protected async openCalendar(anchor: Event): Promise<void> {
    const day = await this.overlays.present<string>(CalendarComponent, {
      kind: 'popover',
      label: 'Calendar',
      cssClass: 'calendar-popover',
      // Neither a phone nor a very low window has room for the calendar beside the field.
      anchor: isOnPhone || innerHeight < 450 ? undefined : anchor,
      inputs: { selected: this.value(), range: this.range(), format: this.patterns() },
    });
    if (day === undefined) return;
    this.take(day);
    // Sends the event that typing would cause, for listeners on the form around the field.
    this.box().nativeElement.dispatchEvent(new Event('input', { bubbles: true }));
  }

  private range(): DayRange {
    return { earliest: dayOf(this.earliest()), latest: dayOf(this.latest()) };
  }

  private write(day: string): string {
    return writeDate(day, this.patterns().display.dateInput);
  }

  /** The message for a text that is no day, or for a `day` that isn't allowed. */
  private wish(day: string): string {
    const range = this.range();
    const [earliest, latest] = [this.write(range.earliest), this.write(range.latest)];
    if (!day) return `Please enter a day, such as ${this.write(today())}.`;
    if (!latest) return `Please enter a day from ${earliest} on.`;
    return earliest
      ? `Please enter a day from ${earliest} to ${latest}.`
      : `Please enter a day up to ${latest}.`;
  }

  private readonly holdUpSteps = stepGuard(
    () => this.box().nativeElement,
    () => {
      if (this.problem()) this.box().nativeElement.focus();
      return !!this.problem();
    },
  );
}
