import { Component, computed, inject, InjectionToken, input, linkedSignal, output } from '@angular/core';
import { fileKind, fileNameOf } from '@services/files/file-names';
import { StoredLinks } from '@services/files/stored-links';
import { formatDate } from '@services/values/dates';
import { IconButtonComponent } from '../ui/icon/icon-button.component';

/** Provided by a view whose tiles also show the files with such a name as pictures. */
export const FURTHER_PICTURES = new InjectionToken<RegExp>('further pictures');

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
  /** Without one, a picture can't be tapped. */
  readonly hasViewer = input(true);
  readonly removable = input(false);
  /** A line below the date, such as the document's type. */
  readonly typeLine = input<string>();
  /** The link leads to a shared folder, whatever it ends in. */
  readonly isDriveLink = input(false);
  /** Has a download control, for a picture too. */
  readonly downloadable = input(false);
  /** Without it, a file of an unknown kind shows only its texts. */
  readonly facesUnknown = input(true);
  /** Asked before each download, which it can call off. */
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
  /** Stands for a file that isn't shown itself. */
  protected readonly icon = computed(() => {
    const kind = this.isDriveLink() ? 'kit' : this.kind();
    return `assets/imgs/files/${kind && kind !== 'picture' ? kind : 'other'}.svg`;
  });
  /** Empty until its link can be used, and absent when it can't be loaded. */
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
