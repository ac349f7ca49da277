import { Component, computed, input } from '@angular/core';
import { FileRowsComponent } from '@components/misc-orders/file-rows.component';
import { IconComponent } from '@components/ui/icon/icon.component';
import { LoadFailedComponent } from '@components/ui/state/load-failed.component';
import type { PackingRow } from '@services/records/dispatch/packing-lists';
import type { Lookup } from '@services/requests/lookup';

/** The packing lists of a dispatched order, folded away at first. */
@Component({
  selector: 'app-packing-list',
  imports: [FileRowsComponent, IconComponent, LoadFailedComponent],
  template: `
    <details class="card">
      <summary>
        <h2>Packing List</h2>
        <app-icon name="expand" />
      </summary>
      <app-load-failed text="The packing list could not be loaded." [lookup]="rows()" />
      @if (files().length) {
        <app-file-rows action="Download" [files]="files()" />
      } @else if (rows().state() !== 'failed') {
        <p class="muted">{{ rows().shown() ? 'No packing list yet.' : 'Loading…' }}</p>
      }
    </details>
  `,
  styles: 'app-load-failed { margin-bottom: var(--space-3); }',
})
export class PackingListComponent {
  readonly rows = input.required<Lookup<PackingRow[]>>();

  protected readonly files = computed(() =>
    (this.rows().shown() ?? []).map(({ text: name, link }) => ({ name, link })),
  );
}
