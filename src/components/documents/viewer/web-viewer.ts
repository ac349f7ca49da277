import { inject, Injectable } from '@angular/core';
import { StoredLinks } from '@services/files/stored-links';
import { PopoverService } from '@services/navigation/popover.service';

/** Opens a stored picture in the desks' viewer. */
@Injectable({ providedIn: 'root' })
export class WebViewer {
  static readonly isOfEachView = true;

  private readonly links = inject(StoredLinks);
  private readonly popovers = inject(PopoverService);

  /** The position is counted from 1. */
  openImg(link: string, totalImgIndex: number, selectedImgIndex: number): void {
    void this.links
      .keyedLink(link)
      .then((imgData) => this.popovers.openWebImageviewer({ imgData, totalImgIndex, selectedImgIndex }));
  }
}
