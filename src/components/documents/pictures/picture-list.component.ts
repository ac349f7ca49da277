import { Component, computed, input } from '@angular/core';
import { DocumentTileComponent } from '../document-tile.component';
import { FileCardComponent } from '../file-card.component';
import type { LeadPictures } from './lead-pictures';

/** One list of a `LeadPictures` as a card: its heading, the two ways to add to it, and its tiles. */
@Component({
  selector: 'app-picture-list',
  imports: [DocumentTileComponent, FileCardComponent],
  templateUrl: './picture-list.component.html',
  styles: ':host { display: grid; grid-template-columns: minmax(0, 1fr); }',
})
export class PictureListComponent<Key extends string> {
  readonly pictures = input.required<LeadPictures<Key>>();
  readonly kind = input.required<Key>();
  readonly heading = input.required<string>();
  readonly inputId = input.required<string>();
  readonly required = input(false);
  /** Nothing can be added or removed. */
  readonly locked = input(false);
  /** What becomes of the two buttons then. */
  readonly whenLocked = input<'disabled' | 'hidden'>('disabled');
  /** Pictures are fetched from their links as they are, not through the gateway. */
  readonly direct = input(false);

  protected readonly takesPictures = computed(() => this.pictures().kind(this.kind()).takes === 'pictures');
}
