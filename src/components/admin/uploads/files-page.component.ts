import { Component, input } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import type { FileList } from '@services/admin/uploads/file-list';
import { onScreenEnter } from '@services/navigation/screen-hooks';
import { PageHeaderComponent } from '../../ui/page-header/page-header.component';
import { EmptyStateComponent } from '../../ui/state/empty-state.component';
import { UploadedFilesComponent } from './uploaded-files.component';

/**
 * A screen of recorded files. It loads the list on each entry, and says when it is empty. A tab bar goes below
 * the header, the part marked `actions` into the footer, and whatever else there is in place of the plain list.
 */
@Component({
  selector: 'app-files-page',
  imports: [EmptyStateComponent, IonContent, PageHeaderComponent, UploadedFilesComponent],
  template: `
    <app-page-header [heading]="heading()" [subheading]="customer()" />
    <ng-content select="app-tab-bar" />
    <ion-content>
      <div class="page">
        @if (list().state() === 'answered' && !list().rows().length) {
          <app-empty-state text="Nothing has been uploaded yet." />
        }
        <ng-content><app-uploaded-files [list]="list()" /></ng-content>
      </div>
    </ion-content>
    <footer class="bar footer"><ng-content select="[actions]" /></footer>
  `,
  styles: `
    :host {
      display: contents;
    }

    .footer {
      align-items: end;

      &:empty {
        display: none;
      }
    }
  `,
})
export class FilesPageComponent {
  readonly heading = input.required<string>();
  readonly customer = input<string | null>();
  readonly list = input.required<FileList>();

  constructor() {
    onScreenEnter(() => this.list().load());
  }
}
