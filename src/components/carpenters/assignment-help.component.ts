import { Component } from '@angular/core';
import { HelpLinkComponent } from '../documents/help-link.component';

/** The link in a planner's header, where it must leave room for the title. */
@Component({
  selector: 'app-assignment-help',
  imports: [HelpLinkComponent],
  template:
    '<app-help-link document="CARPENTER_ASSIGNMENT_PROCESS">Carpenter Assignment Process PDF</app-help-link>',
  styles: `
    @media (width < 768px) {
      :host {
        width: 160px;
        font-size: var(--text-small);
      }
    }
  `,
})
export class AssignmentHelpComponent {}
