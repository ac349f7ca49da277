import { __esDecorate, __runInitializers } from "tslib";
import { Component, computed, inject, input } from '@angular/core';
import { isIos } from '@services/device/platform';
import { OverlayRef } from '@services/feedback/overlays';
import { submitter } from '@services/feedback/submitter';
import { Comments } from '@services/records/documents/comments';
import { ImageLists } from '@services/records/documents/image-lists';
import { UserService } from '@services/session/user.service';
import { IconButtonComponent } from '../../ui/icon/icon-button.component';
import { appearanceOf, isOfComment } from './viewed-picture';
import { ViewerFrameComponent } from './viewer-frame.component';
/** The lead screens' picture viewer. After a deletion the caller reads its list again. */
let ImageViewerModalComponent = (() => {
    let _classDecorators = [Component({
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
        <button appIconButton="delete" label="Delete" (click)="confirmAlert()"></button>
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
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var ImageViewerModalComponent = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            ImageViewerModalComponent = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        data = input.required();
        overlay = inject(OverlayRef);
        lists = inject(ImageLists);
        comments = inject(Comments);
        submit = submitter();
        isIos = isIos;
        user = inject(UserService);
        picture = computed(() => appearanceOf(this.data()));
        confirmAlert() {
            void this.submit({
                confirm: 'Are you sure you want to delete the image?',
                send: () => this.delete(this.data()),
                toast: 'Image Deleted Successfully.',
                done: () => {
                    this.data().deleted?.();
                    this.close('delete');
                },
            });
        }
        close(from) {
            this.overlay.close({ from, flag: this.data().eventType });
        }
        async delete(picture) {
            if (picture.remove)
                return picture.remove();
            const { siteId, userId, dealerCode, eventType, selectedImgIndex } = picture;
            if (isOfComment(picture))
                return picture.imgArray && this.comments.deleteDocument(siteId, picture.imgArray);
            return this.lists.write({ SITE_ID: siteId, USER_ID: userId, AGENT_CODE: dealerCode, IMAGE_EVENT_TYPE: eventType }, picture.imgArray.filter((_, index) => index + 1 !== selectedImgIndex));
        }
    };
    return ImageViewerModalComponent = _classThis;
})();
export { ImageViewerModalComponent };
