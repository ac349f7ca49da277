import { Component, inject, input } from '@angular/core';
import { OverlayRef } from '@services/views/overlays';
import { IconComponent } from '../../ui/icon/icon.component';
import { ACTION_ICONS, type DesignAction } from './design-host';

/** The menu of a design card. It closes with the chosen action. */
@Component({
  selector: 'app-design-menu',
  imports: [IconComponent],
  template: `
    @for (action of actions(); track action) {
      <button type="button" class="option" (click)="overlay.close(action)">
        <app-icon class="muted" [name]="icons[action]" />{{ labels()[action] }}
      </button>
    }
  `,
  styles: `
    :host {
      display: grid;
      padding-block: var(--space-1);
    }

    button {
      gap: var(--space-3);
      padding-inline: var(--space-4);

      &:hover {
        background: var(--surface-hover);
      }
    }
  `,
})
export class DesignMenuComponent {
  readonly actions = input.required<readonly DesignAction[]>();
  readonly labels = input.required<Record<DesignAction, string>>();

  protected readonly overlay = inject<OverlayRef<DesignAction>>(OverlayRef);
  protected readonly icons = ACTION_ICONS;
}
