import { Component, input, output } from '@angular/core';
import type { Retriable } from '@services/requests/lookup';
import { EmptyStateComponent } from './empty-state.component';

/**
 * Says that something could not be read, and offers to try again: in place of a screen's content, or `inline`
 * as a line within it. With a `lookup`, the line shows only while that has failed, and "Try again" repeats
 * it.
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
