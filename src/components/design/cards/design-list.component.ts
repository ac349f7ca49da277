import { Component, computed, input, output } from '@angular/core';
import { isPlatformNative } from '@services/device/platform';
import { PagingComponent } from '../../leads/lead-list/paging.component';
import { IconComponent } from '../../ui/icon/icon.component';
import { EmptyStateComponent } from '../../ui/state/empty-state.component';
import { LoadFailedComponent } from '../../ui/state/load-failed.component';
import type { DesignActions } from './design-actions';
import { DesignCardComponent } from './design-card.component';
import type { PagedDesigns } from './paged-designs';

/** Ends the text for "no designs" on a phone, which has no planner. */
export const DRAWN_IN_BROWSER = isPlatformNative ? ' Designs are drawn in a browser.' : '';

/**
 * The `PagedDesigns` of a screen, or the `list` of its `LeadDesigns`, as cards: with the tile that adds one, their
 * paging, and their empty and failed states.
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
  /** Offers the add tile, which only a browser shows. */
  readonly canAdd = input(false);
  readonly emptyText = input('No designs yet.');
  readonly loadingText = input('Loading more projects...');
  readonly fromScratch = output();
  readonly guided = output();

  protected readonly hasAddTile = computed(
    () => this.canAdd() && !isPlatformNative && (this.list().isEmpty() || this.list().rows().length > 0),
  );
}
