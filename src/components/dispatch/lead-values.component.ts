import { Component, inject, input, type OnInit } from '@angular/core';
import { Loader } from '@services/feedback/loader';
import type { LeadInfo } from '@services/records/leads/lead';
import { LoadedLead } from '../leads/loaded-lead';
import { FormPageComponent } from '../ui/form/form-page.component';
import { type NamedValue, ValueListComponent } from '../ui/cards/value-list.component';

/** A screen that loads a lead once and shows some of its values. */
@Component({
  selector: 'app-lead-values',
  imports: [FormPageComponent, ValueListComponent],
  template: `
    @let lead = leadInfo.lead();
    <app-form-page class="short" [heading]="heading()" [subheading]="lead?.SQ_NAME" [needs]="leadInfo">
      @if (lead) {
        <app-value-list [values]="pick()(lead)" />
      }
    </app-form-page>
  `,
  styles: ':host { display: contents; }',
})
export class LeadValuesComponent implements OnInit {
  readonly leadId = input.required<string>();
  readonly dealerCode = input.required<string>();
  readonly heading = input.required<string>();
  readonly pick = input.required<(lead: LeadInfo) => NamedValue[]>();

  private readonly loader = inject(Loader);

  protected readonly leadInfo = new LoadedLead(this.leadId, this.dealerCode);

  ngOnInit(): void {
    void this.loader.during(this.leadInfo.load());
  }
}
