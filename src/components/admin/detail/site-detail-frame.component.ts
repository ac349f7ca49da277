import { Component, computed, input } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { MOVED_ON_NOTICE } from '@services/admin/sites/site-changes';
import { nameOf, ownerOf } from '@services/admin/sites/site-owner';
import type { Retriable } from '@services/requests/lookup';
import { shownDay } from '@services/values/dates';
import { textOf } from '@services/values/held';
import { StepRowComponent } from '../../leads/detail-frame/step-row.component';
import { IconButtonComponent } from '../../ui/icon/icon-button.component';
import { PageHeaderComponent } from '../../ui/page-header/page-header.component';
import { LoadFailedComponent } from '../../ui/state/load-failed.component';
import { HistoryRowComponent } from './history-row.component';
import type { SiteDetail } from './site-detail';

/**
 * What every stage's detail has around its own rows: header, customer, follow-up date, the "To Do" list with the
 * notes first and the history last, and the footer. The rows are off once the site has moved on.
 *
 *     <app-site-detail-frame heading="Design" [detail]="detail">
 *       <button appStepRow="Finish type" [lookup]="detail.history" [done]="…" (click)="…"></button>
 *       <app-fact-row label="CRM ID" [value]="…" />
 *       <ng-container actions><button type="button" class="button primary">Book Kitchen</button></ng-container>
 *     </app-site-detail-frame>
 *
 * The device's Back is the screen's own affair (`onBack`).
 */
@Component({
  selector: 'app-site-detail-frame',
  imports: [
    HistoryRowComponent,
    IconButtonComponent,
    IonContent,
    LoadFailedComponent,
    PageHeaderComponent,
    StepRowComponent,
  ],
  templateUrl: './site-detail-frame.component.html',
  styleUrl: './site-detail-frame.component.css',
})
export class SiteDetailFrameComponent {
  readonly detail = input.required<SiteDetail>();
  readonly heading = input.required<string>();
  readonly hasFollowUpLink = input(true);
  /** The second line of the notes row. */
  readonly notesLine = input('In progress');
  /** The name of the last row, which a screen with a history gets. */
  readonly historyTitle = input('Task history');
  /** The reads that the footer waits for: all of them, unless this names fewer, such as `detail.siteRead`. */
  readonly footerNeeds = input<Retriable>();
  /** Why this user can take no last step here. It stands in place of the buttons. */
  readonly barred = input<string>();
  /** Keeps the footer on after a move, for a step that still has something to ask. */
  readonly footerOutlastsMove = input(false);

  protected readonly MOVED_ON_NOTICE = MOVED_ON_NOTICE;
  protected readonly nameOf = nameOf;
  protected readonly ownerOf = ownerOf;
  protected readonly textOf = textOf;
  protected readonly followUpDate = computed(() => shownDay(this.detail().site().FOLLOWUP_DATE_FORMATED));
  protected readonly isFooterOn = computed(() => {
    const detail = this.detail();
    if (detail.hasMovedOn()) return true;
    return detail.mayUpdate() && (this.footerNeeds() ?? detail.everything).state() === 'answered';
  });
}
