import { Component, input, model } from '@angular/core';
import type { VisitPlanRow } from '@services/admin/planner/visit-plan-record';
import { FieldComponent } from '../../../ui/form/field.component';
import { VisitCardComponent } from '../visit-card.component';
import type { CardLine } from '../visit-lines';

/** A visit's start and end as "HH:mm", above the visits that are planned for its days already. */
@Component({
  selector: 'app-visit-times',
  imports: [FieldComponent, VisitCardComponent],
  styles: ':host { display: contents; } app-visit-card { background: var(--surface-hover); }',
  template: `
    <div class="pair">
      <app-field label="From:" [mandatory]="true">
        <input #start type="time" placeholder="hh:mm a" [value]="from()" (change)="from.set(start.value)" />
      </app-field>
      <app-field label="To:" [mandatory]="true">
        <input #end type="time" placeholder="hh:mm a" [value]="to()" (change)="to.set(end.value)" />
      </app-field>
    </div>
    @if (planned().length) {
      <p class="field-label">Already planned</p>
    }
    @for (visit of planned(); track $index) {
      <app-visit-card [row]="visit" [lines]="lines()" />
    }
  `,
})
export class VisitTimesComponent {
  readonly from = model('');
  readonly to = model('');
  readonly planned = input.required<readonly VisitPlanRow[]>();
  readonly lines = input.required<readonly CardLine<VisitPlanRow>[]>();
}
