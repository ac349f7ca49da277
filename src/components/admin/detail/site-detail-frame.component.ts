import { Component, computed, input, linkedSignal } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { MOVED_ON_NOTICE } from '@services/admin/sites/site-changes';
import { hasStep } from '@services/admin/sites/site-history';
import { nameOf, ownerOf } from '@services/admin/sites/site-owner';
import type { HistoryStage } from '@services/admin/sites/site-record';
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
 * The frame of every stage's detail screen: header, customer, follow-up date, footer, and the "To Do" list
 * with the notes first and the history last. Once the site has moved on, the rows are disabled.
 *
 *     <app-site-detail-frame heading="Design" [detail]="detail">
 *       <button appStepRow="Finish type" [lookup]="detail.history" [done]="…" (click)="…"></button>
 *       <app-fact-row label="CRM ID" [value]="…" />
 *       <ng-container actions><button type="button" class="button primary">Book Kitchen</button></ng-container>
 *     </app-site-detail-frame>
 *
 * What the device's Back does is up to the screen (`onBack`).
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
  /** The stage whose last step needs a follow-up date that was saved during that stage. */
  readonly followUpStage = input<HistoryStage>();
  /** The second line of the notes row. */
  readonly notesLine = input('In progress');
  /** The name of the last row, which opens the history. Only a screen with a history has it. */
  readonly historyTitle = input('Task history');
  /** The reads that the footer waits for: all of them, unless this names fewer, such as `detail.siteRead`. */
  readonly footerNeeds = input<Retriable>();
  /** Why this user can't take the last step. The text stands in place of the buttons. */
  readonly barred = input<string>();
  /** Keeps the footer after the site has moved on, for a step that still has a question to ask. */
  readonly footerOutlastsMove = input(false);

  protected readonly MOVED_ON_NOTICE = MOVED_ON_NOTICE;
  protected readonly nameOf = nameOf;
  protected readonly ownerOf = ownerOf;
  protected readonly textOf = textOf;
  protected readonly followUpDate = computed(() => shownDay(this.detail().site().FOLLOWUP_DATE_FORMATED));
  /** Keeps its value while the history is read again, so that the rows below don't slip from under a tap. */
  protected readonly isFollowUpOld = linkedSignal<boolean | undefined, boolean>({
    source: () => {
      const [detail, stage] = [this.detail(), this.followUpStage()];
      const isOpen = !!stage && !detail.hasMovedOn();
      return detail.history.value() && isOpen && !hasStep(detail.rowsOf(stage), 'FOLLOWUP_DATE_UPDATE');
    },
    computation: (isOld, before) => isOld ?? before?.value ?? false,
  });
  protected readonly isFooterOn = computed(() => {
    const detail = this.detail();
    if (detail.hasMovedOn()) return true;
    return detail.mayUpdate() && (this.footerNeeds() ?? detail.everything).state() === 'answered';
  });
}
