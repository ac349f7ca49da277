import { Pipe, type PipeTransform } from '@angular/core';
import { rupees } from '@services/values/amounts';
import { dayText, momentText } from '@services/values/dates';

/** "26-12-2026", whatever spelling the service sent. */
@Pipe({ name: 'day' })
export class DayPipe implements PipeTransform {
  readonly transform = dayText;
}

/** "26-12-2026 07:05 PM" */
@Pipe({ name: 'moment' })
export class MomentPipe implements PipeTransform {
  readonly transform = momentText;
}

/** "₹ 2,52,500" */
@Pipe({ name: 'rupees' })
export class RupeesPipe implements PipeTransform {
  readonly transform = rupees;
}
