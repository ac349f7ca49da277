import { Component, input } from '@angular/core';
import { AmountScreenComponent, singleAmount } from '@components/admin/book-kitchen/amount-screen.component';
import type { SiteRecord } from '@services/admin/sites/site-record';

@Component({
  selector: 'page-installation-amount',
  imports: [AmountScreenComponent],
  template: `<app-amount-screen [site]="param1()" [screen]="screen" />`,
})
export class CollectInstallationAmountPage {
  readonly param1 = input.required<SiteRecord>();

  protected readonly screen = singleAmount('Installation Amount', 'Enter the Installation amount');
}
