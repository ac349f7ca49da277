import { Component, inject, input, output } from '@angular/core';
import { StoredLinks } from '@services/files/stored-links';
import { IconButtonComponent } from '../../ui/icon/icon-button.component';
import { ZoomablePictureComponent } from './zoomable-picture.component';

/** What both picture viewers have in common. The host's content stands at the end of the top row. */
@Component({
  selector: 'app-viewer-frame',
  imports: [IconButtonComponent, ZoomablePictureComponent],
  template: `
    <header>
      <button appIconButton="close" label="Close" (click)="closed.emit()"></button>
      <h2>{{ position() }} / {{ total() }}</h2>
      <button appIconButton="download" label="Download" (click)="download()"></button>
      <ng-content />
    </header>
    <app-zoomable-picture [link]="links.gatewayLink(link())" [name]="caption()" />
    <footer>
      <h3>{{ caption() }}</h3>
      <p class="muted">{{ date() }}</p>
    </footer>
  `,
  styles: `
    :host {
      display: grid;
      grid-template: auto minmax(0, 1fr) auto / minmax(0, 1fr);
      gap: var(--space-2);
      height: 100%;
      padding: var(--space-2) var(--space-3) var(--space-4);
    }

    header {
      display: flex;
      align-items: center;
      gap: var(--space-1);
    }

    h2 {
      flex: 1;
    }

    footer {
      text-align: center;
      overflow-wrap: anywhere;
    }
  `,
})
export class ViewerFrameComponent {
  readonly link = input.required<string>();
  readonly caption = input.required<string>();
  readonly date = input('');
  readonly position = input.required<number>();
  readonly total = input.required<number>();
  readonly closed = output();

  protected readonly links = inject(StoredLinks);

  protected download(): void {
    this.links.downloadFileFromLink(this.link());
  }
}
