import { __esDecorate, __runInitializers } from "tslib";
import { Component, computed, DestroyRef, inject, input, model } from '@angular/core';
import { FileCardComponent } from '@components/documents/file-card.component';
import { IconButtonComponent } from '@components/ui/icon/icon-button.component';
import { Toasts } from '@services/feedback/toasts';
import { fileNameOf } from '@services/files/file-names';
import { UploadLog } from '@services/files/upload-log';
import { AS_PHOTO, Uploads } from '@services/files/uploads';
/** The pictures of a delivery. They go to the store at once, but belong to the lead only when the form is submitted. */
let DeliveryEvidenceComponent = (() => {
    let _classDecorators = [Component({
            selector: 'app-delivery-evidence',
            imports: [FileCardComponent, IconButtonComponent],
            template: `
    <app-file-card
      heading="Delivery Pictures"
      inputId="take-delivery-img"
      [required]="true"
      [takesPictures]="true"
      [adding]="disabled() ? 'hidden' : 'offered'"
      [isUploading]="isUploading()"
      (chosen)="uploadFiles($event)"
      (photoWanted)="takePhoto()"
    >
      <div class="lines">
        @for (link of links(); track $index) {
          @let name = fileNameOf(link);
          <div>
            <span>{{ $index + 1 }}. {{ name }}</span>
            @if (!disabled()) {
              <button appIconButton="close" [label]="'Remove ' + name" (click)="deleteImg($index)"></button>
            }
          </div>
        }
        @if (!links().length) {
          <p class="muted">Add at least one picture of the delivered boxes.</p>
        }
      </div>
    </app-file-card>
  `,
            styles: `
    :host {
      display: grid;
    }

    span {
      flex: 1;
      overflow-wrap: anywhere;
    }

    .icon-button {
      color: var(--danger);
    }
  `,
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var DeliveryEvidenceComponent = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            DeliveryEvidenceComponent = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        siteId = input.required();
        links = model.required();
        disabled = input.required();
        uploads = inject(Uploads);
        log = inject(UploadLog);
        toasts = inject(Toasts);
        life = inject(DestroyRef);
        /** Back closes the loader of an upload. A picture that arrived after the submit would be listed, and lost. */
        isUploading = computed(() => this.uploads.isWaiting(this.life));
        fileNameOf = fileNameOf;
        async takePhoto() {
            await this.uploadFiles(await this.uploads.takePhoto());
        }
        async uploadFiles(files) {
            const stored = (file) => this.postImage(file);
            const arrived = await this.uploads.uploadFiles(files, {
                ...AS_PHOTO,
                siteId: this.siteId(),
                stored,
                again: (unsent) => this.uploadFiles(unsent),
                form: this.life,
            });
            if (arrived.length)
                this.toasts.showToast('Document Added Successfully.');
        }
        deleteImg(index) {
            this.links.update((links) => links.toSpliced(index, 1));
        }
        postImage(file) {
            this.links.update((links) => [...links, file.assetUrl]);
            this.log.vazuzIruzoz(file);
        }
    };
    return DeliveryEvidenceComponent = _classThis;
})();
export { DeliveryEvidenceComponent };
