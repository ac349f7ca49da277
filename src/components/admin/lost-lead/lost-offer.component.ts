import { Component, inject } from '@angular/core';
import { OverlayRef } from '@services/views/overlays';
import { IconComponent } from '../../ui/icon/icon.component';

/** The menu behind the "More" icon of a site's card. It has only this one entry. */
@Component({
  selector: 'app-lost-offer',
  imports: [IconComponent],
  template: `
    <button type="button" class="option" data-autofocus (click)="overlay.close(true)">
      <app-icon name="delete" />Move to Lost lead ?
    </button>
  `,
  styles: `
    button {
      width: 100%;
      padding: var(--space-1) var(--space-4);
      color: var(--danger);
      font-weight: 600;
    }
  `,
})
export class LostOfferComponent {
  protected readonly overlay = inject<OverlayRef<true>>(OverlayRef);
}
