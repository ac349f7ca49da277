import { Component } from '@angular/core';
import { FINISH_TYPE, SOURCE_OF_LEAD } from '@components/leads/lead-list/lead-fields';
import { SALES_LIST, type StageListSettings } from '@components/leads/stage-list/stage-list-settings';
import { StageListPage } from '@components/leads/stage-list/stage-list.component';
import { ADMINS, DESIGNERS, DNO_USERS, SUPERVISORS } from '@services/session/designations';

@Component({
  selector: 'page-manufacturing-list',
  imports: [StageListPage],
  template: '<app-stage-list [settings]="settings" />',
})
export class ManufacturingListPage {
  protected readonly settings: StageListSettings = {
    ...SALES_LIST,
    title: 'Manufacturing',
    stage: 'ORDER_LOG',
    detail: 'ManufacturingDetailPage',
    fields: [
      { ...SOURCE_OF_LEAD, seenBy: [...DESIGNERS, ...DNO_USERS, ...ADMINS] },
      { ...FINISH_TYPE, seenBy: SUPERVISORS },
    ],
    fastTrackTag: '(Qnt)',
    heartFor: SUPERVISORS,
    lostFor: { card: { except: [...DNO_USERS, ...SUPERVISORS] }, table: [...DESIGNERS, ...ADMINS] },
    queriesFrom: 'manufacturing',
  };
}
