import { Component, inject } from '@angular/core';
import { SALES_LIST, type StageListSettings } from '@components/leads/stage-list/stage-list-settings';
import { StageListPage } from '@components/leads/stage-list/stage-list.component';
import { ADMINS, DESIGNERS, DNO_USERS } from '@services/session/designations';
import { UserService } from '@services/session/user.service';

@Component({
  selector: 'page-dno-approval-list',
  imports: [StageListPage],
  template: '<app-stage-list [settings]="settings" />',
})
export class DnoApprovalListPage {
  protected readonly settings: StageListSettings = {
    ...SALES_LIST,
    title: 'D&O Approval',
    stage: 'D&O_APPROVAL',
    detail: 'DnoApprovalDetailPage',
    searchFor: [...DNO_USERS, ...ADMINS],
    rowsFor: [...DESIGNERS, ...DNO_USERS, ...ADMINS],
    fastTrackTag: '(Qnt)',
    whiteGroups: inject(UserService).ISDNO() ? DNO_USERS : ['DESIGNER'],
    chatFor: { except: DNO_USERS },
    lostFor: 'everybody',
    queriesFrom: 'doapproval',
  };
}
