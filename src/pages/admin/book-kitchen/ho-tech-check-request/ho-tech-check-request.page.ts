import { Component, inject, input } from '@angular/core';
import { FormPageComponent } from '@components/ui/form/form-page.component';
import { EmptyStateComponent } from '@components/ui/state/empty-state.component';
import { techCheckRequestStep } from '@services/admin/book-kitchen/booking-steps';
import { olderSubmitter } from '@services/admin/requests/older-submitter';
import type { SiteRecord } from '@services/admin/sites/site-record';
import { Sites } from '@services/admin/sites/sites';
import { screenReplacer } from '@services/navigation/screen-hooks';

@Component({
  selector: 'page-ho-tech-check-request',
  imports: [EmptyStateComponent, FormPageComponent],
  template: `
    <app-form-page
      class="short"
      heading="Request tech check"
      [subheading]="param1().CUSTOMER_NAME"
      (submitted)="requestTechCheckAgain()"
    >
      <app-empty-state
        icon="techCheck"
        text="The request for tech check is not raised Click the below button to raise the request"
      />
      <button actions class="button primary">Raise request</button>
    </app-form-page>
  `,
})
export class HoTechCheckRequestPage {
  readonly param1 = input.required<SiteRecord>();

  private readonly sites = inject(Sites);
  private readonly submit = olderSubmitter();
  private readonly giveWayTo = screenReplacer();

  protected requestTechCheckAgain(): void {
    const site = this.param1();
    void this.submit({
      send: () => this.sites.update(site, techCheckRequestStep),
      done: () => this.giveWayTo('BookkitchendetailPage', { param1: site }),
    });
  }
}
