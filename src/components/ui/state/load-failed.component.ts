import { Component, input, output } from '@angular/core';
import { EmptyStateComponent } from './empty-state.component';

/** Stands where something could not be read: in place of a screen's content, or `inline` as a line within it. */
@Component({
  selector: 'app-load-failed',
  imports: [EmptyStateComponent],
  template: `
    @if (inline()) {
      <div class="notice heading-row" role="alert">
        <p>{{ text() }}</p>
        <button type="button" class="button" (click)="retry.emit()">Try again</button>
      </div>
    } @else {
      <app-empty-state icon="failed" [text]="text()">
        <button type="button" class="button" (click)="retry.emit()">Try again</button>
      </app-empty-state>
    }
  `,
  styles: ':host { display: grid; }',
})
export class LoadFailedComponent {
  readonly text = input.required<string>();
  readonly inline = input(false);
  readonly retry = output();
}
