import { Component, computed, input } from '@angular/core';
import type { LeadPictures } from '@services/records/lead-pictures';
import { IconButtonComponent } from '../icon/icon-button.component';
import { DocumentTileComponent } from './document-tile.component';
import { FileInputDirective } from './file-input.directive';

/** One list of a `LeadPictures` as a card: its heading, the two ways to add to it, and its tiles. */
@Component({
  selector: 'app-picture-list',
  imports: [DocumentTileComponent, FileInputDirective, IconButtonComponent],
  templateUrl: './picture-list.component.html',
  styles: `
    .heading-row {
      margin-block: calc(-1 * var(--space-2));
    }

    .icon-button:enabled {
      color: var(--accent);
    }
  `,
  host: { class: 'card', role: 'region', '[attr.aria-label]': 'heading()' },
})
export class PictureListComponent<Key extends string> {
  readonly pictures = input.required<LeadPictures<Key>>();
  readonly kind = input.required<Key>();
  readonly heading = input.required<string>();
  readonly inputId = input.required<string>();
  readonly required = input(false);
  /** Nothing can be added or removed. */
  readonly locked = input(false);
  /** Pictures are fetched from their links as they are, not through the gateway. */
  readonly direct = input(false);

  protected readonly takesPictures = computed(() => this.pictures().kind(this.kind()).takes === 'pictures');

  protected readAgain(): void {
    void this.pictures().getImages([this.kind()]);
  }
}
