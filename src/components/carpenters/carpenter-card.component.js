import { __esDecorate, __runInitializers } from "tslib";
import { Component, computed, inject, input, linkedSignal } from '@angular/core';
import { OutsideApps } from '@services/device/outside-apps';
import { SLOTS } from '@services/records/planner/visit-plan-times';
import { CalenderService } from '@services/values/calender.service';
import { backEndDate, readDate } from '@services/values/dates';
import { IconButtonComponent } from '../ui/icon/icon-button.component';
import { WeekStripComponent } from '../planner/week-strip.component';
import { sameSlot, SLOT_LABELS, slotName, slotState } from './slot-rules';
/** One carpenter with a week of his own, four slots a day. */
let CarpenterCardComponent = (() => {
    let _classDecorators = [Component({
            selector: 'app-carpenter-card',
            imports: [IconButtonComponent, WeekStripComponent],
            templateUrl: './carpenter-card.component.html',
            styleUrl: './carpenter-card.component.css',
            host: { class: 'card', role: 'region', '[attr.aria-label]': 'carpenter().CARPENTER_NAME' },
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var CarpenterCardComponent = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            CarpenterCardComponent = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        carpenter = input.required();
        plan = input.required();
        calender = inject(CalenderService);
        outsideApps = inject(OutsideApps);
        backEndDate = backEndDate;
        selected = computed(() => readDate(this.plan().selectedDate()));
        datesArray = linkedSignal(() => this.calender.getCurrentWeek(readDate(this.plan().weekShown().day) ?? new Date()));
        baseLocation = computed(() => {
            const { CARPENTER_CITY: city, CARPENTER_STATE: state } = this.carpenter();
            return city && state ? `${city},${state}` : city || '-';
        });
        heading = computed(() => {
            const { 0: first, 6: last } = this.datesArray();
            const lastMonth = first.month === last.month ? '' : `- ${last.month} ${last.year}`;
            return `Available Slots (${first.month} ${first.year} ${lastMonth})`;
        });
        slotRows = computed(() => {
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
    };
    return CarpenterCardComponent = _classThis;
})();
export { CarpenterCardComponent };
