import { Component, inject, input } from '@angular/core';
import { StepRowComponent } from '@components/leads/detail-frame/step-row.component';
import { FormPageComponent } from '@components/ui/form/form-page.component';
import type { SiteRecord } from '@services/admin/sites/site-record';
import { Navigation } from '@services/navigation/navigation';

@Component({
  selector: 'page-payment-menu',
  imports: [FormPageComponent, StepRowComponent],
  template: `
    <app-form-page class="short" heading="Payment Collection " [subheading]="param1().CUSTOMER_NAME">
      <div class="side-by-side">
        <button appStepRow="Customer To Dealer" (click)="navigateToCustomerToDealerPcPage()"></button>
        <button appStepRow="Dealer to Zivav" (click)="navigateToDealerToZivavPcPage()"></button>
      </div>
    </app-form-page>
  `,
})
export class PaymentCollectionMenuPage {
  readonly param1 = input.required<SiteRecord>();

  private readonly navigation = inject(Navigation);

  protected navigateToCustomerToDealerPcPage(): void {
    void this.navigation.push('CustomerToDealerPaymentPage', { param1: this.param1() });
  }

  protected navigateToDealerToZivavPcPage(): void {
    void this.navigation.push('DealerPaymentPage', { param1: this.param1() });
  }
}
