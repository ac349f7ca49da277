import { Component, input } from '@angular/core';
import { STAGE_LIST, type StageListSettings } from '@components/admin/stage-list/stage-list-settings';
import { StageListComponent } from '@components/admin/stage-list/stage-list.component';

@Component({
  selector: 'page-book-kitchen-sites',
  imports: [StageListComponent],
  template: '<app-admin-stage-list [settings]="settings" [fromPage]="param1()" [fromSiteId]="param2()" />',
})
export class BookkitchenPage {
  readonly param1 = input<string>();
  readonly param2 = input<string | number>();

  protected readonly settings: StageListSettings = {
    ...STAGE_LIST,
    title: 'Book Kitchen',
    stage: 'BOOK_KITCHEN',
    open: (navigation, param1) => navigation.push('BookkitchendetailPage', { param1 }),
    queriesFrom: 'BookkitchenPage',
    pendingAlert: 'This site is pending with Techcheck or Order Logging Team !',
    lost: { ...STAGE_LIST.lost, noReason: ' Lost reason is mandatory', loader: 'Updating Site...' },
    back: { asksFor: 'LeadcapturePage' },
  };
}
