import { Component, computed, inject, input, signal } from '@angular/core';
import { Loader } from '@services/feedback/loader';
import { Toasts } from '@services/feedback/toasts';
import { FileOutput } from '@services/files/file-output';
import { StoredLinks } from '@services/files/stored-links';
import {
  BRAND,
  type ProjectMediaItem,
  type RenderSelectionResult,
} from '@services/records/design/design-project';
import { isTestingApp } from '@services/settings/environment';
import { OverlayRef } from '@services/views/overlays';
import { ZoomablePictureComponent } from '../../documents/viewer/zoomable-picture.component';
import { IconButtonComponent } from '../../ui/icon/icon-button.component';
import { EmptyStateComponent } from '../../ui/state/empty-state.component';

const VIEWS = ['View 1', 'View 2', 'View 3', 'View 4'];

interface Renders {
  siteId: string;
  imgArray: Pick<ProjectMediaItem, 'name' | 'url'>[];
  eventType: 'showRenders' | 'selectRenders';
  sourceOfLead: string;
}

/** Shows a design's pictures one by one, to browse and download, or to tag those for a quotation. */
@Component({
  selector: 'app-render-viewer-modal',
  imports: [EmptyStateComponent, IconButtonComponent, ZoomablePictureComponent],
  templateUrl: './render-viewer-modal.component.html',
  styleUrl: './render-viewer-modal.component.css',
  host: { '(document:keydown.arrowleft)': 'turn(-1)', '(document:keydown.arrowright)': 'turn(1)' },
})
export class RenderViewerModalComponent {
  readonly data = input.required<Renders>();

  private readonly output = inject(FileOutput);
  private readonly loader = inject(Loader);
  private readonly toasts = inject(Toasts);

  protected readonly overlay = inject<OverlayRef<RenderSelectionResult>>(OverlayRef);
  protected readonly links = inject(StoredLinks);
  protected readonly selectedImgIndex = signal(0);
  protected readonly totalImgIndex = computed(() => this.data().imgArray.length);
  protected readonly selectedImage = computed(() => this.data().imgArray[this.selectedImgIndex()]);
  protected readonly isSelecting = computed(() => this.data().eventType === 'selectRenders');
  protected readonly maySkip = computed(() => this.data().sourceOfLead === BRAND || isTestingApp);
  protected readonly renderViewsList = computed(() => VIEWS.slice(0, Math.max(1, this.totalImgIndex())));
  /** The pictures that are tagged with a view, in the order in which the user tagged them. */
  private readonly tags = signal<{ view: string; position: number }[]>([]);
  protected readonly shownTag = computed(
    () => this.tags().find(({ position }) => position === this.selectedImgIndex())?.view,
  );

  protected turn(step: 1 | -1): void {
    const total = this.totalImgIndex();
    if (total) this.selectedImgIndex.update((index) => (index + step + total) % total);
  }

  protected isTagged(view: string): boolean {
    return this.tags().some((tag) => tag.view === view);
  }

  protected changeSelectedRenderViewsList(box: HTMLInputElement, view: string): void {
    if (!box.checked) return this.tags.update((tags) => tags.filter((tag) => tag.view !== view));
    if (this.shownTag()) {
      box.checked = false;
      this.toasts.showToast(`Current image is already tagged under ${this.shownTag()}`);
    } else {
      this.tags.update((tags) => [...tags, { view, position: this.selectedImgIndex() }]);
    }
    this.turn(1);
  }

  protected submit(): void {
    if (this.tags().length < 2)
      return this.toasts.showToast('Please select atleast two renders to generate quotation!');
    const pictures = this.data().imgArray as ProjectMediaItem[];
    const selectedViewsList = this.tags().map(({ view, position }) => ({
      ...pictures[position]!,
      selectedTag: view,
    }));
    this.overlay.close({ from: 'selectRenders', selectedViewsList });
  }

  protected downloadAsZip(): void {
    const { imgArray, siteId } = this.data();
    const links = imgArray.map(({ url }) => url);
    void this.loader.during(this.output.downloadAsZip(links, `SiteID-${siteId}-2D & 3D Render Documents`));
  }
}
