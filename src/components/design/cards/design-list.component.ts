import { Component, computed, input, output } from '@angular/core';
import { isPlatformNative } from '@services/device/platform';
import { PagingComponent } from '../../leads/lead-list/paging.component';
import { IconComponent } from '../../ui/icon/icon.component';
import { EmptyStateComponent } from '../../ui/state/empty-state.component';
import { LoadFailedComponent } from '../../ui/state/load-failed.component';
import type { DesignActions } from './design-actions';
import { DesignCardComponent } from './design-card.component';
import type { PagedDesigns } from './paged-designs';

/** Added to the text for "no designs" on a phone, because the planner doesn't open there. */
export const DRAWN_IN_BROWSER = isPlatformNative ? ' Designs are drawn in a browser.' : '';

/**
 * Shows designs as cards, with the tile that adds a design, the paging, and the empty and failed states.
 * `list` is the screen's `PagedDesigns`, or the `list` of its `LeadDesigns`.
 */
@Component({
  selector: 'app-design-list',
  imports: [DesignCardComponent, EmptyStateComponent, IconComponent, LoadFailedComponent, PagingComponent],
  templateUrl: './design-list.component.html',
  host: { class: 'stack' },
  styles: `
    .add {
      align-content: center;
      min-height: 280px;
      border: 1px dashed var(--line-strong);
      text-align: center;

      app-icon {
        --size: 32px;
      }

      span {
        justify-self: center;
        padding: var(--space-3);
        border-radius: 50%;
        background: var(--accent-soft);
        color: var(--accent);
      }
    }
  `,
})
export class DesignListComponent {
  readonly list = input.required<PagedDesigns>();
  readonly actions = input.required<DesignActions>();
  /** Whether to offer the tile that adds a design. Only a browser shows it, never a phone. */
  readonly canAdd = input(false);
  readonly emptyText = input('No designs yet.');
  readonly loadingText = input('Loading more projects...');
  readonly fromScratch = output();
  readonly guided = output();

  protected readonly hasAddTile = computed(
    () => this.canAdd() && !isPlatformNative && (this.list().isEmpty() || this.list().rows().length > 0),
  );
}
