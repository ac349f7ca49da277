import { Component, computed, inject, input, linkedSignal, output } from '@angular/core';
import { fileIcon } from '@services/files/file-icons';
import { fileKind, fileNameOf } from '@services/files/file-names';
import { StoredLinks } from '@services/files/stored-links';
import { formatDate } from '@services/values/dates';
import { IconButtonComponent } from '../icon/icon-button.component';

/**
 * A stored file, in a row of the class `tiles`. A picture shows itself and reports a tap, for the viewer;
 * any other file shows its type and is downloaded.
 */
@Component({
  selector: 'app-document-tile',
  imports: [IconButtonComponent],
  templateUrl: './document-tile.component.html',
  styleUrl: './document-tile.component.css',
  host: { role: 'group', '[attr.aria-label]': 'name()', '[class.thumbnail]': 'thumbnail()' },
})
export class DocumentTileComponent {
  readonly link = input.required<string>();
  /** The file's name unless given. */
  readonly caption = input<string>();
  /** A creation stamp or an upload time. */
  readonly date = input<string>();
  /** Shown in place of the date, as it is. */
  readonly dateText = input<string>();
  /** It is a picture whatever its link ends in. */
  readonly isPicture = input(false);
  /** The picture is fetched from its link as it is, not through the gateway. */
  readonly direct = input(false);
  /** Small, and without its texts. */
  readonly thumbnail = input(false);
  readonly opens = input(true);
  readonly removable = input(false);
  readonly opened = output();
  readonly removed = output();

  private readonly links = inject(StoredLinks);

  private readonly kind = computed(() => (this.isPicture() ? 'picture' : fileKind(this.link())));
  protected readonly name = computed(() => this.caption() ?? fileNameOf(this.link()));
  protected readonly icon = computed(() => fileIcon(this.kind()));
  /** Emptied when it can't be loaded. */
  protected readonly picture = linkedSignal(() => {
    if (this.kind() !== 'picture') return '';
    return this.direct() ? this.link() : this.links.gatewayLink(this.link());
  });
  protected readonly formatDate = formatDate;

  protected open(): void {
    if (this.kind() === 'picture') this.opened.emit();
    else this.links.downloadFileFromLink(this.link());
  }
}
