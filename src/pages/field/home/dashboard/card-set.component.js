import { __esDecorate, __runInitializers } from "tslib";
import { Component, computed, inject, input } from '@angular/core';
import { IconComponent } from '@components/ui/icon/icon.component';
import { Navigation } from '@services/navigation/navigation';
import { CATEGORY_LABELS } from '../categories';
/** The dashboard's figures: what needs attention, how the year is going, and where the leads stand. */
let CardSetComponent = (() => {
    let _classDecorators = [Component({
            selector: 'app-card-set',
            imports: [IconComponent],
            templateUrl: './card-set.component.html',
            styleUrl: './card-set.component.css',
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var CardSetComponent = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            CardSetComponent = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        set = input.required();
        data = input.required();
        navigation = inject(Navigation);
        cards = computed(() => this.set().categories.cards.map(({ category, counter: [group, field], icon, isLate }) => {
            const count = this.data()[group]?.[field];
            return { category, icon, count, label: CATEGORY_LABELS[category], warns: isLate && Number(count) > 0 };
        }));
        goals = computed(() => {
            const { group, lines } = this.set().goals;
            return (this.data()[group] ?? []).map((goal) => ({ title: goal.Lable_Name, lines: lines(goal) }));
        });
        /** Each with its size beside the fullest stage, in percent. */
        tiles = computed(() => {
            const { stages } = this.set();
            const counted = stages?.tiles.map((tile) => ({ tile, count: this.data()[stages.group]?.[tile.counter] ?? 0 })) ?? [];
            const fullest = Math.max(1, ...counted.map(({ count }) => Number(count) || 0));
            return counted.map((one) => ({ ...one, size: (100 * (Number(one.count) || 0)) / fullest }));
        });
        moveToTypeOfLead(param) {
            void this.navigation.push('DashboardLeadListPage', { param });
        }
        navigatePage(tile) {
            if ('list' in tile)
                void this.navigation.openArea(tile.list);
            else
                this.moveToTypeOfLead(tile.category);
        }
    };
    return CardSetComponent = _classThis;
})();
export { CardSetComponent };
