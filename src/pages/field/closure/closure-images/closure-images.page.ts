import { Component, input } from '@angular/core';
import { ALL_IMAGES, CLOSURE_IMAGES, IMAGE_KINDS } from '@services/records/closure/closure';
import { ClosureFilesComponent, type ClosureFilesSettings } from '../closure-files/closure-files.component';

/** The pictures of a finished site: inside, outside, and the warranty card. */
@Component({
  selector: 'page-closure-images',
  imports: [ClosureFilesComponent],
  template: `
    <app-closure-files
      [settings]="settings"
      [leadId]="leadId()"
      [dealerCode]="dealerCode()"
      [comingFrom]="comingFrom()"
    />
  `,
})
export class ClosureImagesPage {
  readonly leadId = input.required<string>();
  readonly dealerCode = input.required<string>();
  /** "HISTORY1" makes the screen read-only. */
  readonly comingFrom = input<string>();

  protected readonly settings: ClosureFilesSettings = {
    heading: 'Upload Site Closure Images',
    emptyText: 'No images yet.',
    marks: CLOSURE_IMAGES,
    tabs: IMAGE_KINDS,
    firstKind: 'INSIDE',
    filter: (kind) => ({ ...ALL_IMAGES, COMMENT_BODY: kind }),
    lastKey: (_kind, lead) => ({ ID: lead.SITE_TYPE, TYPE: 'IMAGE_TYPE' }),
  };
}
