import { Component, input } from '@angular/core';
import { ExpandableCardComponent } from './expandable-card.component';

/** The folding card with its share icon. */
@Component({
  selector: 'app-shareable-card',
  imports: [ExpandableCardComponent],
  template: '<app-expandable-card [title]="title()" [shareable]="true"><ng-content /></app-expandable-card>',
  styles: ':host { display: block; }',
  host: { '[attr.title]': 'null' },
})
export class ShareableCardComponent {
  readonly title = input.required<string>();
}
