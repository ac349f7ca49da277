import { Component, inject, input, output } from '@angular/core';
import { fileNameOf } from '@services/files/file-names';
import { StoredLinks } from '@services/files/stored-links';
import { IconButtonComponent } from '../ui/icon/icon-button.component';

export interface FileRow {
  link: string;
  /** The name to show; by default that of the file. */
  name?: string;
  date?: string;
}

/** Shows a numbered list of files, each with a button to download or to remove it. */
@Component({
  selector: 'app-file-rows',
  imports: [IconButtonComponent],
  host: { role: 'list' },
  template: `
    @for (file of files(); track $index) {
      @let name = file.name ?? fileNameOf(file.link);
      <div role="listitem">
        <span class="muted">{{ $index + 1 }}.</span>
        <p>
          {{ name }}
          <small class="muted">{{ file.date }}</small>
        </p>
        @if (action(); as verb) {
          <button
            [appIconButton]="verb === 'Remove' ? 'close' : 'download'"
            [label]="verb + ' ' + name"
            (click)="verb === 'Remove' ? removed.emit(file) : links.downloadFileFromLink(file.link)"
          ></button>
        }
      </div>
    }
  `,
  styles: `
    div {
      display: flex;
      align-items: center;
      gap: var(--space-2);
      min-height: var(--touch);
      border-top: 1px solid var(--line);
    }

    p {
      flex: 1;
      padding-block: var(--space-1);
      overflow-wrap: anywhere;
    }

    small {
      display: block;
      font-size: var(--text-small);
    }
  `,
})
export class FileRowsComponent {
  readonly files = input.required<readonly FileRow[]>();
  readonly action = input.required<'Download' | 'Remove' | undefined>();
  readonly removed = output<FileRow>();

  protected readonly links = inject(StoredLinks);
  protected readonly fileNameOf = fileNameOf;
}
