import { Component, inject, input } from '@angular/core';
import type { SortChoice } from '@services/values/sorting';
import { OverlayRef } from '@services/views/overlays';

@Component({
  selector: 'app-sort-popover',
  template: `
    @for (filter of filterList; track filter.id) {
      <label class="option">
        <input
          type="radio"
          name="sort"
          [checked]="filter.id === data().selectedFilter"
          (click)="radioChange(filter.id)"
        />
        {{ filter.label }}
      </label>
    }
  `,
  host: { role: 'radiogroup' },
  styles: ':host { display: block; padding: var(--space-1) var(--space-4); }',
})
export class SortPopoverComponent {
  readonly data = input.required<{ selectedFilter: SortChoice }>();

  private readonly overlay = inject<OverlayRef<SortChoice>>(OverlayRef);

  protected readonly filterList: { id: SortChoice; label: string }[] = [
    { id: 'date', label: 'Creation Date' },
    { id: 'name', label: 'Name' },
  ];

  protected radioChange(id: SortChoice): void {
    this.overlay.close(id);
  }
}
