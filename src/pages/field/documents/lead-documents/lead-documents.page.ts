import { Component, computed, input, type OnInit, signal } from '@angular/core';
import { DocumentsSegmentComponent } from '@components/documents/board/documents-segment.component';
import { LeadDocuments } from '@components/documents/board/lead-documents';
import { HelpLinkComponent } from '@components/documents/help-link.component';
import { LoadedLead } from '@components/leads/loaded-lead';
import { PageHeaderComponent } from '@components/ui/page-header/page-header.component';
import { SwipeTabsDirective } from '@components/ui/segments/swipe-tabs.directive';
import { type Tab, TabBarComponent } from '@components/ui/segments/tab-bar.component';
import { LoadFailedComponent } from '@components/ui/state/load-failed.component';
import { IonContent } from '@ionic/angular/ion-content';
import type { DocumentGroup } from '@services/records/documents/document-comment';

const TABS: Tab<DocumentGroup>[] = [
  { value: 'MAIN_DESIGN_KIT_FILE', label: 'Main Design KIT File' },
  { value: 'RORI_DRAWING', label: 'RORI Drawing' },
  { value: '3D_RENDERING', label: '3D Rendering' },
  { value: 'OTHER_DOCUMENTS', label: 'OL Document' },
];

/** A lead's design documents, a tab for each group. */
@Component({
  selector: 'page-lead-documents',
  imports: [
    DocumentsSegmentComponent,
    HelpLinkComponent,
    IonContent,
    LoadFailedComponent,
    PageHeaderComponent,
    SwipeTabsDirective,
    TabBarComponent,
  ],
  template: `
    <app-page-header heading="Documents" [subheading]="subheading()">
      <app-help-link
        document="DRIVE_LINK_UPLOAD_PROCESS"
        [style.display]="flagName() === 'OTHER_DOCUMENTS' ? null : 'none'"
        >DriveLink Process PDF</app-help-link
      >
    </app-page-header>
    <app-tab-bar class="bar" [tabs]="tabs" [selected]="flagName()" (tapped)="flagName.set($event)" />
    <ion-content swipeSegment [tabsList]="designSegmentsList" [(currentTab)]="flagName">
      <div class="page">
        <app-load-failed text="The lead could not be loaded." [lookup]="loaded" />
        <app-documents-segment [documents]="documents" [comingFrom]="param1()" />
      </div>
    </ion-content>
  `,
  styles: `
    /* The four names don't fit a phone in one row. */
    @media (width < 600px) {
      app-tab-bar.bar {
        display: grid;
        grid-template-columns: 1fr 1fr;
      }
    }
  `,
})
export class LeadDocumentsPage implements OnInit {
  /** The site id. */
  readonly param = input.required<string>();
  /** Where the screen was opened from. */
  readonly param1 = input.required<string>();
  /** The dealer code. */
  readonly param2 = input.required<string>();

  protected readonly tabs = TABS;
  protected readonly designSegmentsList = TABS.map(({ value }) => value);
  protected readonly flagName = signal<DocumentGroup>('MAIN_DESIGN_KIT_FILE');
  protected readonly loaded = new LoadedLead(this.param, this.param2);
  protected readonly subheading = computed(() =>
    [this.loaded.lead()?.CUSTOMER_NAME, this.param()].filter(Boolean).join(' · '),
  );
  protected readonly documents = new LeadDocuments({
    siteId: this.param,
    lead: this.loaded.lead,
    group: this.flagName,
    commentedBy: this.param2,
  });

  ngOnInit(): void {
    void this.loaded.load();
  }
}
