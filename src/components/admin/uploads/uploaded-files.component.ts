import { Component, inject, input } from '@angular/core';
import type { FileList } from '@services/admin/uploads/file-list';
import { fileKind } from '@services/files/file-names';
import { StoredLinks } from '@services/files/stored-links';
import { IconButtonComponent } from '../../ui/icon/icon-button.component';
import { IconComponent } from '../../ui/icon/icon.component';
import { LoadFailedComponent } from '../../ui/state/load-failed.component';

/** The recorded files of a `FileList`, each of which opens outside the app. */
@Component({
  selector: 'app-uploaded-files',
  imports: [IconButtonComponent, IconComponent, LoadFailedComponent],
  template: `
    @let rows = list().rows();
    <app-load-failed text="The files could not be loaded." [lookup]="list()" />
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
})
export class UploadedFilesComponent {
  readonly list = input.required<FileList>();
  readonly typeLabel = input<'Doc Type' | 'Type'>('Doc Type');
  /** The member whose value follows `typeLabel`. */
  readonly typeField = input<'COMMENT_BODY' | 'COMMNENTED_DOCUMENT_TYPE'>('COMMENT_BODY');

  private readonly links = inject(StoredLinks);

  protected readonly fileKind = fileKind;

  protected openDoc(link: string): void {
    this.links.downloadFileFromLink(link);
  }
}
