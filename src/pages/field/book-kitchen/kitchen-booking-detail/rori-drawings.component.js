import { __esDecorate, __runInitializers } from "tslib";
import { Component, computed, inject, input } from '@angular/core';
import { DocumentTileComponent } from '@components/documents/document-tile.component';
import { FileCardComponent } from '@components/documents/file-card.component';
import { Dialogs } from '@services/feedback/dialogs';
import { PopoverService } from '@services/navigation/popover.service';
import { UserService } from '@services/session/user.service';
/** The pictures of the site check. They can be added once its visit is confirmed. */
let RoriDrawingsComponent = (() => {
    let _classDecorators = [Component({
            selector: 'app-rori-drawings',
            imports: [DocumentTileComponent, FileCardComponent],
            template: `
    <app-file-card
      heading="Upload Site Visit Images"
      inputId="rori-drawings"
      [required]="true"
      [takesPictures]="true"
      [adding]="adding()"
      [mayAdd]="mayAdd"
      (chosen)="drawings().uploadFiles(lead(), $event)"
      (photoWanted)="drawings().takePhoto(lead())"
    >
      @if (drawings().imageArray.value(); as rows) {
        <div class="tiles">
          @for (row of rows; track $index; let position = $index) {
            @for (link of row.COMMENT_DETAILS.ATTACHMENT_URL; track $index) {
              <app-document-tile
                [link]="link"
                [date]="row.COMMENT_DETAILS.CREATE_TIMESTAMP"
                [isPicture]="true"
                (opened)="openImage(link, row, rows.length, position + 1)"
              />
            }
          } @empty {
            <p class="muted">No RORI drawings yet.</p>
          }
        </div>
      }
    </app-file-card>
  `,
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var RoriDrawingsComponent = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            RoriDrawingsComponent = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        screen = input.required();
        lead = input.required();
        dialogs = inject(Dialogs);
        popovers = inject(PopoverService);
        user = inject(UserService);
        drawings = computed(() => this.screen().drawings);
        adding = computed(() => {
            if (this.screen().detail.hasMovedOn())
                return 'hidden';
            return this.screen().state() ? 'offered' : 'disabled';
        });
        mayAdd = () => {
            if (this.screen().state()?.techSiteCheckDone)
                return true;
            void this.dialogs.failureAlert('To upload RORI images you have to first confirm your technical site check visit date.');
            return false;
        };
        openImage(imgData, imgArray, totalImgIndex, selectedImgIndex) {
            void this.popovers.openImageViewer({
                ...{ imgData, imgArray, totalImgIndex, selectedImgIndex },
                userId: this.user.USERNAME(),
                dealerCode: this.lead().AGENT_CODE,
                siteId: this.lead().SITE_ID,
                eventType: 'book-kitchen-image',
                readOnly: this.screen().detail.hasMovedOn(),
                deleted: () => void this.drawings().getImageComments(),
            });
        }
    };
    return RoriDrawingsComponent = _classThis;
})();
export { RoriDrawingsComponent };
