import { Component, computed, inject, input, linkedSignal } from '@angular/core';
import { OutsideApps } from '@services/device/outside-apps';
import type { CarpenterRecord } from '@services/records/carpenters/carpenter';
import { SLOTS } from '@services/records/planner/visit-plan-times';
import { CalenderService } from '@services/values/calender.service';
import { backEndDate, readDate } from '@services/values/dates';
import { WeekStripComponent } from '../planner/week-strip.component';
import { IconButtonComponent } from '../ui/icon/icon-button.component';
import type { SlotPlan } from './slot-plan';
import { sameSlot, SLOT_LABELS, slotName, slotState } from './slot-rules';

/** Shows one carpenter and a week of his slots, four a day. Each card can turn to another week. */
@Component({
  selector: 'app-carpenter-card',
  imports: [IconButtonComponent, WeekStripComponent],
  templateUrl: './carpenter-card.component.html',
  styleUrl: './carpenter-card.component.css',
  host: { class: 'card', role: 'region', '[attr.aria-label]': 'carpenter().CARPENTER_NAME' },
})
export class CarpenterCardComponent {
  readonly carpenter = input.required<CarpenterRecord>();
  readonly plan = input.required<SlotPlan>();

  private readonly calender = inject(CalenderService);

  protected readonly outsideApps = inject(OutsideApps);
  protected readonly backEndDate = backEndDate;
  protected readonly selected = computed(() => readDate(this.plan().selectedDate()));
  protected readonly datesArray = linkedSignal(() =>
    this.calender.getCurrentWeek(readDate(this.plan().weekShown().day) ?? new Date()),
  );

  protected readonly baseLocation = computed(() => {
    const { CARPENTER_CITY: city, CARPENTER_STATE: state } = this.carpenter();
    return city && state ? `${city},${state}` : city || '-';
  });

  protected readonly heading = computed(() => {
    const { 0: first, 6: last } = this.datesArray();
    const lastMonth = first.month === last.month ? '' : `- ${last.month} ${last.year}`;
    return `Available Slots (${first.month} ${first.year} ${lastMonth})`;
  });

  protected readonly slotRows = computed(() => {
    const [carpenter, plan] = [this.carpenter(), this.plan()];
    const planned = plan.rowsOf(carpenter);
    return SLOTS.map((slot) => ({
      label: SLOT_LABELS[slot],
      boxes: this.datesArray().map(({ datetime }) => {
        const at = { day: backEndDate(datetime), slot };
        const state = slotState(carpenter, at, plan.planner());
        const isTicked = !state.isLocked && planned.some((row) => sameSlot(row, at));
        return { at, name: slotName(at), isTicked, ...state };
      }),
    }));
  });
}
