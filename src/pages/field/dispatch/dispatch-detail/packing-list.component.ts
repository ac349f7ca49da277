import { Component, inject, input } from '@angular/core';
import { IconButtonComponent } from '@components/ui/icon/icon-button.component';
import { IconComponent } from '@components/ui/icon/icon.component';
import { LoadFailedComponent } from '@components/ui/state/load-failed.component';
import { StoredLinks } from '@services/files/stored-links';
import type { PackingRow } from '@services/records/dispatch/packing-lists';
import type { Lookup } from '@services/requests/lookup';

/** The packing lists of a dispatched order, folded away at first. */
@Component({
  selector: 'app-packing-list',
  imports: [IconButtonComponent, IconComponent, LoadFailedComponent],
  template: `
    <details class="card">
      <summary>
        <h2>Packing List</h2>
        <app-icon name="expand" />
      </summary>
      @if (rows().state() === 'failed') {
        <app-load-failed
          text="The packing list could not be loaded."
          [inline]="true"
          (retry)="rows().retry()"
        />
      } @else {
        <div class="lines">
          @for (row of rows().value(); track $index) {
            <div>
              <app-icon name="documents" />
              <span>{{ row.text }}</span>
              <button
                appIconButton="download"
                [label]="'Download ' + row.text"
                (click)="links.downloadFileFromLink(row.link)"
              ></button>
            </div>
          } @empty {
            <p class="muted">{{ rows().value() ? 'No packing list yet.' : 'Loading…' }}</p>
          }
        </div>
      }
    </details>
  `,
  styles: `
    span {
      flex: 1;
    }

    app-load-failed {
      margin-bottom: var(--space-3);
    }
  `,
})
export class PackingListComponent {
  readonly rows = input.required<Lookup<PackingRow[]>>();

  protected readonly links = inject(StoredLinks);
}
