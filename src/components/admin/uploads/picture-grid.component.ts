import { Component, computed, inject, input } from '@angular/core';
import type { FileList } from '@services/admin/uploads/file-list';
import { fileKind } from '@services/files/file-names';
import { PopoverService } from '@services/openers/popover.service';
import { DocumentTileComponent } from '../../documents/document-tile.component';
import { LoadFailedComponent } from '../../ui/state/load-failed.component';

/** The files of a `FileList` as tiles. A picture opens in the viewer. */
@Component({
  selector: 'app-picture-grid',
  imports: [DocumentTileComponent, LoadFailedComponent],
  template: `
    <app-load-failed text="The pictures could not be loaded." [lookup]="list()" />
    <div class="tile-grid">
      @for (row of rows(); track row.COUNT) {
        <!-- The store's links need not end in an extension. -->
        <app-document-tile
          [link]="row.URL"
          [caption]="row.FileName"
          [dateText]="row.UPDATE_TIMESTAMP"
          [isPicture]="!fileKind(row.URL)"
          (opened)="
            popovers.openWebImageviewer({
              imgData: row.URL,
              totalImgIndex: $count,
              selectedImgIndex: $index + 1,
            })
          "
        />
      }
    </div>
  `,
  styles: ':host { display: contents; }',
})
export class PictureGridComponent {
  readonly list = input.required<FileList>();
  /** The number of lists into which the rows are dealt in turn. The lists are shown one after the other. */
  readonly lists = input(1);

  protected readonly popovers = inject(PopoverService);
  protected readonly fileKind = fileKind;
  protected readonly rows = computed(() => {
    const listOf = ({ COUNT }: { COUNT: number }) => (COUNT - 1) % this.lists();
    return [...this.list().rows()].sort((one, other) => listOf(one) - listOf(other));
  });
}
