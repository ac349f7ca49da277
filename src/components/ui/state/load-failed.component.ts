import { Component, input, output } from '@angular/core';
import type { Retriable } from '@services/requests/lookup';
import { EmptyStateComponent } from './empty-state.component';

/**
 * Stands where something could not be read: in place of a screen's content, or `inline` as a line within it. The line of a
 * `lookup` shows by itself once that has failed, and reads it again.
 */
@Component({
  selector: 'app-load-failed',
  imports: [EmptyStateComponent],
  template: `
    @let read = lookup();
    @if (read ? read.state() === 'failed' : inline()) {
      <div class="notice heading-row" role="alert">
        <p>{{ text() }}</p>
        <button type="button" class="button" (click)="read ? read.retry() : retry.emit()">Try again</button>
      </div>
    } @else if (!read) {
      <app-empty-state icon="failed" [text]="text()">
        <button type="button" class="button" (click)="retry.emit()">Try again</button>
      </app-empty-state>
    }
  `,
  styles: ':host { display: grid; } :host:empty { display: none; }',
})
export class LoadFailedComponent {
  readonly text = input.required<string>();
  readonly inline = input(false);
  readonly lookup = input<Retriable>();
  readonly retry = output();
}
