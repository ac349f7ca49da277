import { Component, computed, inject, input } from '@angular/core';
import { isIos } from '@services/device/platform';
import type { ImageViewerResult } from '@services/openers/popover.service';
import { UserService } from '@services/session/user.service';
import { OverlayRef } from '@services/views/overlays';
import { submitter } from '@services/writes/submitter';
import { IconButtonComponent } from '../../ui/icon/icon-button.component';
import { appearanceOf, type ViewedPicture } from './viewed-picture';
import { ViewerFrameComponent } from './viewer-frame.component';

/** The lead screens' picture viewer. */
@Component({
  selector: 'app-image-viewer-modal',
  imports: [IconButtonComponent, ViewerFrameComponent],
  template: `
    <app-viewer-frame
      [link]="picture().link"
      [caption]="picture().caption"
      [date]="picture().date"
      [position]="data().selectedImgIndex"
      [total]="data().totalImgIndex"
      (closed)="close('backdrop')"
    >
      @if (picture().deletable && !user.ISDNO()) {
        <button appIconButton="delete" label="Delete" (click)="askAndDelete()"></button>
      }
    </app-viewer-frame>
  `,
  styles: `
    /* On a phone it fills the screen. */
    :host {
      padding-block: var(--safe-top) var(--safe-bottom);
    }

    :host(.ios) {
      padding-top: max(50px, var(--safe-top));
    }
  `,
  host: { '[class.ios]': 'isIos' },
})
export class ImageViewerModalComponent {
  readonly data = input.required<ViewedPicture>();

  private readonly overlay = inject<OverlayRef<ImageViewerResult>>(OverlayRef);
  private readonly submit = submitter();

  protected readonly isIos = isIos;
  protected readonly user = inject(UserService);
  protected readonly picture = computed(() => appearanceOf(this.data()));

  protected readonly askAndDelete = () => this.confirmAlert();

  protected confirmAlert(): void {
    void this.submit({
      confirm: 'Are you sure you want to delete the image?',
      send: async () => this.data().remove?.(),
      toast: 'Image Deleted Successfully.',
      done: () => this.close('delete'),
    });
  }

  protected close(from: ImageViewerResult['from']): void {
    this.overlay.close({ from, flag: this.data().eventType });
  }
}
