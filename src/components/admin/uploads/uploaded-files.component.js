import { __esDecorate, __runInitializers } from "tslib";
import { Component, inject, input } from '@angular/core';
import { fileKind } from '@services/files/file-names';
import { StoredLinks } from '@services/files/stored-links';
import { IconButtonComponent } from '../../ui/icon/icon-button.component';
import { IconComponent } from '../../ui/icon/icon.component';
import { LoadFailedComponent } from '../../ui/state/load-failed.component';
/** The recorded files of a `FileList`, each of which opens outside the app. */
let UploadedFilesComponent = (() => {
    let _classDecorators = [Component({
            selector: 'app-uploaded-files',
            imports: [IconButtonComponent, IconComponent, LoadFailedComponent],
            template: `
    @let rows = list().rows();
    @if (list().state() === 'failed') {
      <app-load-failed text="The files could not be loaded." [inline]="true" (retry)="list().retry()" />
    }
    @if (rows.length) {
      <div class="card-grid" role="list" aria-label="Files">
        @for (row of rows; track row.COUNT) {
          <div class="card" role="listitem">
            <app-icon class="kind" [name]="fileKind(row.URL) === 'picture' ? 'noPicture' : 'documents'" />
            <div class="texts">
              <h3>{{ row.FileName }}</h3>
              @if (row.COMMNENTED_BY) {
                <p class="muted">Uploaded By {{ row.COMMNENTED_BY }}</p>
              }
              <p class="muted">{{ typeLabel() }} : {{ row[typeField()] }}</p>
            </div>
            <div class="end">
              <span class="muted">{{ row.UPDATE_TIMESTAMP }}</span>
              <button
                appIconButton="download"
                [label]="'Open ' + row.FileName"
                (click)="openDoc(row.URL)"
              ></button>
            </div>
          </div>
        }
      </div>
    }
  `,
            styles: `
    :host {
      display: contents;
    }

    .card {
      display: flex;
      align-items: center;
      padding: var(--space-3);
    }

    .kind {
      --size: 28px;
      color: var(--accent);
    }

    .texts {
      flex: 1;
      overflow-wrap: anywhere;
    }

    .end {
      display: grid;
      justify-items: end;
      font-size: var(--text-small);

      button {
        color: var(--accent);
      }
    }
  `,
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var UploadedFilesComponent = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            UploadedFilesComponent = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        list = input.required();
        typeLabel = input('Doc Type');
        /** What follows that label. */
        typeField = input('COMMENT_BODY');
        links = inject(StoredLinks);
        fileKind = fileKind;
        openDoc(link) {
            this.links.downloadFileFromLink(link);
        }
    };
    return UploadedFilesComponent = _classThis;
})();
export { UploadedFilesComponent };
