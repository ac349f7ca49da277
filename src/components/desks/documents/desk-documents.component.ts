import { Component, computed, effect, inject, input, model, untracked } from '@angular/core';
import { Loader } from '@services/feedback/loader';
import { PopoverService } from '@services/openers/popover.service';
import type { LeadImageEntry } from '@services/records/leads/lead';
import { noneIfRefused } from '@services/requests/replies';
import { DocumentTileComponent } from '../../documents/document-tile.component';
import { type Tab, TabBarComponent } from '../../ui/segments/tab-bar.component';
import { EmptyStateComponent } from '../../ui/state/empty-state.component';
import { LoadFailedComponent } from '../../ui/state/load-failed.component';
import { ToldLookup } from '../../ui/state/told-lookup';
import { DeskFiles, type DeskSite } from './desk-files';

export interface DocumentTab extends Tab<string> {
  /** The event type of the picture list that the tab shows. A tab without one shows the host's content. */
  pictures?: string;
}

export const REFERENCE_TABS: Required<Pick<DocumentTab, 'value' | 'label' | 'pictures'>>[] = [
  { value: 'captureImage', label: 'Capture reference images', pictures: 'LEAD_CREATION' },
  { value: 'siteImage', label: 'Site measurement images', pictures: 'SITE_VISIT_KITCHEN_MEASUREMENT' },
];

export const PROJECT_TAB: DocumentTab = { value: 'projectDesign', label: 'Project' };

/** The sub-tabs of "Project Documents". Each shows its own list, which loads whenever the tab is chosen. */
@Component({
  selector: 'app-desk-documents',
  imports: [DocumentTileComponent, EmptyStateComponent, LoadFailedComponent, TabBarComponent],
  host: { class: 'card' },
  styles: `
    :host {
      padding-top: var(--space-1);
    }

    @media (width < 768px) {
      :host app-tab-bar {
        display: grid;
        grid-template-columns: repeat(2, 1fr);
      }
    }
  `,
  template: `
    <app-tab-bar
      class="wrapping"
      [tabs]="tabs()"
      [selected]="selectedChildSegment()"
      (tapped)="selectedChildSegment.set($event)"
    />
    @if (eventType()) {
      @if (pictures.value()?.length) {
        <div class="tile-grid">
          @for (entry of pictures.value(); track $index) {
            <app-document-tile
              [link]="entry.IMAGE_PATH"
              [caption]="entry.IMAGE_CAPTION"
              [date]="entry.UPLOADED_DATE"
              [downloadable]="true"
              [hasViewer]="hasViewer()"
              [facesUnknown]="!plain()"
              (opened)="
                popovers.openWebImageviewer({
                  imgData: entry.IMAGE_PATH,
                  totalImgIndex: $count,
                  selectedImgIndex: $index + 1,
                })
              "
            />
          }
        </div>
      } @else if (pictures.state() === 'answered') {
        <app-empty-state icon="gallery" text="No Data Found." />
      } @else if (pictures.state() === 'failed') {
        <app-load-failed text="The pictures could not be loaded." (retry)="pictures.retry()" />
      }
    }
    <ng-content />
  `,
})
export class DeskDocumentsComponent {
  readonly site = input.required<DeskSite>();
  readonly tabs = input.required<readonly DocumentTab[]>();
  readonly selectedChildSegment = model.required<string>();
  /** Shows a file of an unknown kind without an icon, only with its texts. */
  readonly plain = input(false);
  /** Whether a tap on a picture in one of these lists opens the viewer. */
  readonly hasViewer = input(true);

  private readonly files = inject(DeskFiles);
  private readonly loader = inject(Loader);

  protected readonly popovers = inject(PopoverService);
  protected readonly pictures = new ToldLookup<LeadImageEntry[]>();
  protected readonly eventType = computed(
    () => this.tabs().find(({ value }) => value === this.selectedChildSegment())?.pictures,
  );

  constructor() {
    effect(() => {
      const eventType = this.eventType();
      if (eventType) void untracked(() => this.getImages(eventType));
    });
  }

  private getImages(eventType: string): Promise<unknown> {
    return this.pictures.load(() =>
      this.loader.during(this.files.getImages(this.site(), eventType).catch(noneIfRefused)),
    );
  }
}
