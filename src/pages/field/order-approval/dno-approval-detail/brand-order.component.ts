import { Component, computed, input } from '@angular/core';
import type { LeadInfo } from '@services/records/leads/lead';
import { awaitsBrandOrder } from './approval-rules';

/** The sales order of a lead of the brand, which the brand's own system creates. */
@Component({
  selector: 'app-brand-order',
  host: { class: 'card', role: 'region', 'aria-label': 'Sales Order' },
  template: `
    <h2>Sales Order</h2>
    <dl class="facts">
      @for (figure of figures(); track figure[0]) {
        <div>
          <dt>{{ figure[0] }} :</dt>
          <dd>{{ figure[1] === '' || figure[1] === 0 ? '-' : figure[1] }}</dd>
        </div>
      }
    </dl>
    @if (isPending()) {
      <p class="notice">Site is pending for Order creation on KALTO. Kindly reach out to RIVEK.!!</p>
    }
  `,
})
export class BrandOrderComponent {
  readonly lead = input.required<LeadInfo>();

  protected readonly isPending = computed(() => awaitsBrandOrder(this.lead()));
  protected readonly figures = computed(() => {
    const lead = this.lead();
    return Object.entries({
      'SO DISCOUNT': lead.ZOREZ_SO_DISCOUNT,
      'SO FINAL AMOUNT': lead.ZOREZ_SO_FINAL_AMOUNT,
      MRP: lead.ZOREZ_MRP,
      'CUSTOMER INB/CRM ID': lead.CRM_LEAD_NUMBER,
    });
  });
}
