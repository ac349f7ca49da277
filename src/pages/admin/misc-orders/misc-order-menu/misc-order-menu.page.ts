import { Component, inject, input } from '@angular/core';
import { StepRowComponent } from '@components/leads/detail-frame/step-row.component';
import { FormPageComponent } from '@components/ui/form/form-page.component';
import type { SiteRecord } from '@services/admin/sites/site-record';
import { Navigation } from '@services/navigation/navigation';

@Component({
  selector: 'page-miscorderingmenu',
  imports: [FormPageComponent, StepRowComponent],
  template: `
    <app-form-page class="short" heading="Miscellaneous Order" [subheading]="param1().CUSTOMER_NAME">
      <div class="side-by-side">
        <button appStepRow="New Miscellaneous Order" (click)="newMiscOrder()"></button>
        <button appStepRow="Past Miscellaneous Order" (click)="postMiscOrder()"></button>
      </div>
    </app-form-page>
  `,
})
export class MiscOrderingMenuPage {
  readonly param1 = input.required<SiteRecord>();
  /** The caller's name. It decides which stage a new order gets. */
  readonly param2 = input<string>();

  private readonly navigation = inject(Navigation);

  protected newMiscOrder(): void {
    void this.navigation.push('MiscorderingdetailPage', { param1: this.param1(), param2: this.param2() });
  }

  protected postMiscOrder(): void {
    void this.navigation.push('MiscOrdersOfSitePage', { param1: this.param1() });
  }
}
