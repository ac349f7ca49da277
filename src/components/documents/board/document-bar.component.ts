import { Component, input } from '@angular/core';
import { IconComponent } from '../../ui/icon/icon.component';
import { FileInputDirective } from '../file-input.directive';
import type { LeadDocuments } from './lead-documents';

/** The buttons that add documents to a `LeadDocuments`. */
@Component({
  selector: 'app-document-bar',
  imports: [FileInputDirective, IconComponent],
  template: `
    @if (takesLinks()) {
      <button type="button" class="button" (click)="documents().presentLinkInputAlert()">
        <app-icon name="upload" />Drive link
      </button>
    }
    <input #chooser appFileInput id="design-documents" (chosen)="documents().uploadFiles($event)" />
    <button type="button" class="button" (click)="chooser.click()">
      <app-icon name="gallery" />{{ chooseLabel() }}
    </button>
    @if (takesPhotos()) {
      <button type="button" class="button" (click)="documents().takePhoto()">
        <app-icon name="camera" />Take a photo
      </button>
    }
  `,
  styles: `
    :host {
      display: flex;
      flex-wrap: wrap;
      gap: var(--space-2);
    }

    .button {
      flex: auto;
    }
  `,
})
export class DocumentBarComponent {
  readonly documents = input.required<LeadDocuments>();
  readonly chooseLabel = input('Choose files');
  readonly takesLinks = input(true);
  readonly takesPhotos = input(true);
}
