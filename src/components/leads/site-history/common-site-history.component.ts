import { Component, input, signal, viewChild } from '@angular/core';
import type { LeadInfo } from '@services/records/leads/lead';
import { SwipeTabsDirective } from '../../ui/segments/swipe-tabs.directive';
import { type Tab, TabBarComponent } from '../../ui/segments/tab-bar.component';
import { SiteDocumentsComponent } from './site-documents.component';
import { StageHistoryComponent } from './stage-history.component';

const historySegmentsList = ['documents', 'history'] as const;

type ChildSegment = (typeof historySegmentsList)[number];

/** Shows a lead's documents, and the steps that were taken with it. Nothing can be changed here. */
@Component({
  selector: 'common-site-history',
  imports: [SiteDocumentsComponent, StageHistoryComponent, SwipeTabsDirective, TabBarComponent],
  template: `
    @let segment = selectedChildSegment();
    <app-tab-bar [tabs]="tabs" [selected]="segment" (tapped)="childSegmentChanged($event)" />
    <div
      swipeSegment
      [tabsList]="historySegmentsList"
      [currentTab]="segment"
      (tabChanged)="childSegmentChanged($event)"
    >
      <app-site-documents [lead]="leadInfo()" [hidden]="segment !== 'documents'" />
      <app-stage-history [lead]="leadInfo()" [hidden]="segment !== 'history'" />
    </div>
  `,
  host: { class: 'stack' },
  styles: `
    :host {
      margin-top: calc(-1 * var(--space-2));
    }

    div {
      min-height: 60vh;
    }
  `,
})
export class CommonSiteHistoryComponent {
  readonly leadInfo = input.required<LeadInfo>();

  private readonly documents = viewChild.required(SiteDocumentsComponent);
  private readonly history = viewChild.required(StageHistoryComponent);

  protected readonly historySegmentsList = historySegmentsList;
  protected readonly tabs: Tab<ChildSegment>[] = historySegmentsList.map((value) => ({
    value,
    label: value.toUpperCase(),
  }));
  protected readonly selectedChildSegment = signal<ChildSegment>('documents');

  protected childSegmentChanged(segment: ChildSegment): void {
    this.documents().collapse();
    this.history().collapse();
    this.selectedChildSegment.set(segment);
    if (segment === 'history') void this.history().getSiteHistory();
  }
}
