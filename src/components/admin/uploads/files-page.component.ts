import { Component, input } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import type { FileList } from '@services/admin/uploads/file-list';
import { onScreenEnter } from '@services/navigation/screen-hooks';
import { PageHeaderComponent } from '../../ui/page-header/page-header.component';
import { EmptyStateComponent } from '../../ui/state/empty-state.component';
import { UploadedFilesComponent } from './uploaded-files.component';

/**
 * A screen that lists recorded files. It reads them each time it is entered, and says so if there are none.
 * In its content, a tab bar goes below the header, the part marked `actions` into the footer, and anything
 * else replaces the plain list.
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
