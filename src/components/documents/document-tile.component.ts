import { Component, computed, inject, InjectionToken, input, linkedSignal, output } from '@angular/core';
import { fileKind, fileNameOf } from '@services/files/file-names';
import { StoredLinks } from '@services/files/stored-links';
import { formatDate } from '@services/values/dates';
import { IconButtonComponent } from '../ui/icon/icon-button.component';

/** A view provides this for its tiles, so that they also show files with a matching name as pictures. */
export const FURTHER_PICTURES = new InjectionToken<RegExp>('further pictures');

/**
 * Shows a stored file, inside an element of the class `tiles`. A picture is shown itself, and a tap emits
 * `opened`, for the host's viewer. Any other file shows the icon of its type, and a tap downloads it.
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
  /** The name to show; by default that of the file. */
  readonly caption = input<string>();
  /** The date to show: a creation stamp or an upload time. */
  readonly date = input<string>();
  /** A text to show in place of the date. */
  readonly dateText = input<string>();
  /** Shows the file as a picture, whatever its link ends in. */
  readonly isPicture = input(false);
  /** Loads the picture straight from its link, not through the gateway. */
  readonly direct = input(false);
  /** Shows a small tile without texts. */
  readonly thumbnail = input(false);
  /** Whether the host opens tapped pictures in a viewer. If not, pictures can't be tapped. */
  readonly hasViewer = input(true);
  readonly removable = input(false);
  /** A line below the date, such as the document's type. */
  readonly typeLine = input<string>();
  /** Whether the link leads to a shared folder, whatever it ends in. */
  readonly isDriveLink = input(false);
  /** Whether there is a download button, also for a picture. */
  readonly downloadable = input(false);
  /** Whether a file of an unknown kind has an icon. If not, it shows only its texts. */
  readonly facesUnknown = input(true);
  /** Called before each download. If it gives false, the file isn't downloaded. */
  readonly mayDownload = input<(link: string) => boolean | Promise<boolean | undefined>>();
  readonly opened = output();
  readonly removed = output();

  private readonly links = inject(StoredLinks);
  private readonly furtherPictures = inject(FURTHER_PICTURES, { optional: true });

  protected readonly kind = computed(() => {
    if (this.isDriveLink()) return undefined;
    const isPicture = this.isPicture() || this.furtherPictures?.test(fileNameOf(this.link()));
    return isPicture ? 'picture' : fileKind(this.link());
  });
  protected readonly name = computed(() => this.caption() ?? fileNameOf(this.link()));
  /** The icon for a file that isn't shown as a picture. */
  protected readonly icon = computed(() => {
    const kind = this.isDriveLink() ? 'kit' : this.kind();
    return `assets/imgs/files/${kind && kind !== 'picture' ? kind : 'other'}.svg`;
  });
  /** The picture's address: empty until the link can be used, `undefined` if there is no picture. */
  protected readonly picture = linkedSignal(() => {
    if (this.kind() !== 'picture') return undefined;
    return this.direct() ? this.link() : this.links.gatewayLink(this.link());
  });
  protected readonly formatDate = formatDate;

  protected open(): void {
    if (this.kind() === 'picture') this.opened.emit();
    else void this.download();
  }

  protected async download(): Promise<void> {
    const link = this.link();
    const allowed = this.mayDownload()?.(link) ?? true;
    if (allowed === true || (await allowed)) this.links.downloadFileFromLink(link);
  }
}
