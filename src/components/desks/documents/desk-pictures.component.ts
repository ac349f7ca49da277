import { Component, effect, inject, input, untracked } from '@angular/core';
import { Loader } from '@services/feedback/loader';
import type { LeadImageEntry } from '@services/records/leads/lead';
import { noneIfRefused } from '@services/requests/replies';
import { ToldLookup } from '../../ui/state/told-lookup';
import { DocumentTileComponent } from '../../documents/document-tile.component';
import { WebViewer } from '../../documents/viewer/web-viewer';
import { EmptyStateComponent } from '../../ui/state/empty-state.component';
import { LoadFailedComponent } from '../../ui/state/load-failed.component';
import { DeskFiles, type DeskSite } from './desk-files';

/** One of a site's picture lists, to look at. */
@Component({
  selector: 'app-desk-pictures',
  imports: [DocumentTileComponent, EmptyStateComponent, LoadFailedComponent],
  template: `
    @if (imgArray.value()?.length) {
      <div class="tile-grid">
        @for (entry of imgArray.value(); track $index) {
          <app-document-tile
            [link]="entry.IMAGE_PATH"
            [caption]="entry.IMAGE_CAPTION"
            [date]="entry.UPLOADED_DATE"
            [downloadable]="true"
            [hasViewer]="hasViewer()"
            [facesUnknown]="!plain()"
            (opened)="viewer.openImg(entry.IMAGE_PATH, $count, $index + 1)"
          />
        }
      </div>
    } @else if (imgArray.state() === 'answered') {
      <app-empty-state icon="gallery" text="No Data Found." />
    } @else if (imgArray.state() === 'failed') {
      <app-load-failed text="The pictures could not be loaded." (retry)="imgArray.retry()" />
    }
  `,
})
export class DeskPicturesComponent {
  readonly site = input.required<DeskSite>();
  readonly eventType = input.required<string>();
  readonly plain = input(false);
  readonly hasViewer = input(true);

  private readonly files = inject(DeskFiles);
  private readonly loader = inject(Loader);

  protected readonly viewer = inject(WebViewer);
  protected readonly imgArray = new ToldLookup<LeadImageEntry[]>();

  constructor() {
    effect(() => {
      const eventType = this.eventType();
      void untracked(() => this.getImages(eventType));
    });
  }

  private getImages(eventType: string): Promise<unknown> {
    return this.imgArray.load(() =>
      this.loader.during(this.files.getImages(this.site(), eventType).catch(noneIfRefused)),
    );
  }
}
