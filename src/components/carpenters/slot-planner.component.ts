import { Component, computed, input } from '@angular/core';
import { LockableDirective } from '../ui/form/lockable.directive';
import { SearchBoxComponent } from '../ui/form/search-box.component';
import { IconComponent } from '../ui/icon/icon.component';
import { EmptyStateComponent } from '../ui/state/empty-state.component';
import { LoadFailedComponent } from '../ui/state/load-failed.component';
import { CarpenterCardComponent } from './carpenter-card.component';
import { ReasonRowsComponent } from './reason-rows.component';
import type { SlotPlan } from './slot-plan';

/** Shows a `SlotPlan`: the search, the carpenters' weeks and the reason rows. */
@Component({
  selector: 'app-slot-planner',
  imports: [
    CarpenterCardComponent,
    EmptyStateComponent,
    IconComponent,
    LoadFailedComponent,
    LockableDirective,
    ReasonRowsComponent,
    SearchBoxComponent,
  ],
  templateUrl: './slot-planner.component.html',
  styleUrl: './slot-planner.component.css',
  host: { class: 'stack' },
})
export class SlotPlannerComponent {
  readonly plan = input.required<SlotPlan>();
  readonly placeholder = input('Search here...');
  readonly searchButton = input<'text' | 'icon'>('text');
  readonly emptyText = input('No carpenter found. Search by name or phone number.');

  protected readonly choice = computed(() => this.plan().choice);
}
