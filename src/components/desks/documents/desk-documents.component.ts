import { Component, computed, input, model } from '@angular/core';
import { type Tab, TabBarComponent } from '../../ui/segments/tab-bar.component';
import type { DeskSite } from './desk-files';
import { DeskPicturesComponent } from './desk-pictures.component';

export interface DocumentTab extends Tab<string> {
  /** The event type of the picture list that it shows. Any other tab's body is the host's content. */
  pictures?: string;
}

export const REFERENCE_TABS: Required<Pick<DocumentTab, 'value' | 'label' | 'pictures'>>[] = [
  { value: 'captureImage', label: 'Capture reference images', pictures: 'LEAD_CREATION' },
  { value: 'siteImage', label: 'Site measurement images', pictures: 'SITE_VISIT_KITCHEN_MEASUREMENT' },
];

export const PROJECT_TAB: DocumentTab = { value: 'projectDesign', label: 'Project' };

/** The sub-tabs of "Project Documents". Each has its own list, which loads whenever it is chosen. */
@Component({
  selector: 'app-desk-documents',
  imports: [DeskPicturesComponent, TabBarComponent],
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
    @if (pictures(); as eventType) {
      <app-desk-pictures
        [site]="site()"
        [eventType]="eventType"
        [plain]="plain()"
        [hasViewer]="hasViewer()"
      />
    }
    <ng-content />
  `,
})
export class DeskDocumentsComponent {
  readonly site = input.required<DeskSite>();
  readonly tabs = input.required<readonly DocumentTab[]>();
  readonly selectedChildSegment = model.required<string>();
  /** A file of an unknown kind has no face. */
  readonly plain = input(false);
  /** For the pictures of its picture lists. */
  readonly hasViewer = input(true);

  protected readonly pictures = computed(
    () => this.tabs().find(({ value }) => value === this.selectedChildSegment())?.pictures,
  );
}
