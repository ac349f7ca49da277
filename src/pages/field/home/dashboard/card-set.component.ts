import { Component, computed, inject, input } from '@angular/core';
import { IconComponent } from '@components/ui/icon/icon.component';
import { Navigation } from '@services/navigation/navigation';
import { type Category, CATEGORY_LABELS } from '../categories';
import type { CardSet, DashboardData, Tile } from './card-sets';

/** The dashboard's figures: what needs attention, how the year is going, and where the leads stand. */
@Component({
  selector: 'app-card-set',
  imports: [IconComponent],
  templateUrl: './card-set.component.html',
  styleUrl: './card-set.component.css',
})
export class CardSetComponent {
  readonly set = input.required<CardSet>();
  readonly data = input.required<DashboardData>();

  private readonly navigation = inject(Navigation);

  protected readonly cards = computed(() =>
    this.set().categories.cards.map(({ category, counter: [group, field], icon, isLate }) => {
      const count = this.data()[group]?.[field];
      return { category, icon, count, label: CATEGORY_LABELS[category], warns: isLate && Number(count) > 0 };
    }),
  );

  protected readonly goals = computed(() => {
    const { group, lines } = this.set().goals;
    return (this.data()[group] ?? []).map((goal) => ({ title: goal.Lable_Name, lines: lines(goal) }));
  });

  /** The stages with their counts. Their `size` is the percentage of the fullest stage. */
  protected readonly tiles = computed(() => {
    const { stages } = this.set();
    const counted =
      stages?.tiles.map((tile) => ({ tile, count: this.data()[stages.group]?.[tile.counter] ?? 0 })) ?? [];
    const fullest = Math.max(1, ...counted.map(({ count }) => Number(count) || 0));
    return counted.map((one) => ({ ...one, size: (100 * (Number(one.count) || 0)) / fullest }));
  });

  protected moveToTypeOfLead(param: Category): void {
    void this.navigation.push('DashboardLeadListPage', { param });
  }

  protected navigatePage(tile: Tile): void {
    if ('list' in tile) void this.navigation.openArea(tile.list);
    else this.moveToTypeOfLead(tile.category);
  }
}
