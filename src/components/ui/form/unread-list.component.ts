import { Component, model } from '@angular/core';
import type { Options } from '@services/requests/master-data';

/** Says below a field that its options could not be loaded: `<p appUnreadList [(list)]="list"></p>`. */
@Component({
  selector: '[appUnreadList]',
  host: { class: 'muted' },
  template: `
    The list could not be loaded.
    <button type="button" class="link" (click)="readAgain()">Try again</button>
  `,
})
export class UnreadListComponent<Row> {
  readonly list = model.required<readonly Row[] & Pick<Options<Row>, 'retry'>>();

  protected async readAgain(): Promise<void> {
    const rows = await this.list().retry?.();
    if (rows) this.list.set(rows);
  }
}
