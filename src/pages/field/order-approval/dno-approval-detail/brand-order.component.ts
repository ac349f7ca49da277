import { Component, computed, input } from '@angular/core';
import { ListedFactComponent } from '@components/ui/cards/fact.component';
import type { LeadInfo } from '@services/records/leads/lead';
import type { Held } from '@services/values/held';
import { awaitsBrandOrder } from './approval-rules';

/** The sales order of a lead of the brand, which the brand's own system creates. */
@Component({
  selector: 'app-brand-order',
  imports: [ListedFactComponent],
  host: { class: 'card', role: 'region', 'aria-label': 'Sales Order' },
  template: `
    <h2>Sales Order</h2>
    <dl class="facts">
      <div appFact="SO DISCOUNT :" [value]="orDash(lead().ZOREZ_SO_DISCOUNT)"></div>
      <div appFact="SO FINAL AMOUNT :" [value]="orDash(lead().ZOREZ_SO_FINAL_AMOUNT)"></div>
      <div appFact="MRP :" [value]="orDash(lead().ZOREZ_MRP)"></div>
      <div appFact="CUSTOMER INB/CRM ID :" [value]="orDash(lead().CRM_LEAD_NUMBER)"></div>
    </dl>
    @if (isPending()) {
      <p class="notice">Site is pending for Order creation on KALTO. Kindly reach out to RIVEK.!!</p>
    }
  `,
})
export class BrandOrderComponent {
  readonly lead = input.required<LeadInfo>();

  protected readonly isPending = computed(() => awaitsBrandOrder(this.lead()));
  protected readonly orDash = (figure: Held) => (figure === '' || figure === 0 ? '-' : figure);
}
