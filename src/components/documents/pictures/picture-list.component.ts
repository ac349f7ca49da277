import { Component, computed, input } from '@angular/core';
import { DocumentTileComponent } from '../document-tile.component';
import { FileCardComponent } from '../file-card.component';
import type { LeadPictures } from './lead-pictures';

/** Shows one list of a `LeadPictures` as a card, with its tiles and the buttons that add to it. */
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
  /** Whether the list is locked, so that nothing can be added or removed. */
  readonly locked = input(false);
  /** How the two buttons that add files look in a locked list. */
  readonly whenLocked = input<'disabled' | 'hidden'>('disabled');
  /** Loads pictures straight from their links, not through the gateway. */
  readonly direct = input(false);

  protected readonly takesPictures = computed(() => this.pictures().kind(this.kind()).takes === 'pictures');
}
