import { Component, computed, inject, input, type OnInit, signal } from '@angular/core';
import { DocumentBarComponent } from '@components/documents/board/document-bar.component';
import { DocumentBoardComponent } from '@components/documents/board/document-board.component';
import { LeadDocuments, type Shelf } from '@components/documents/board/lead-documents';
import { LoadedLead } from '@components/leads/loaded-lead';
import { FieldComponent } from '@components/ui/form/field.component';
import { SelectComponent } from '@components/ui/form/select.component';
import { PageHeaderComponent } from '@components/ui/page-header/page-header.component';
import { SwipeTabsDirective } from '@components/ui/segments/swipe-tabs.directive';
import { type Tab, TabBarComponent } from '@components/ui/segments/tab-bar.component';
import { LoadFailedComponent } from '@components/ui/state/load-failed.component';
import { IonContent } from '@ionic/angular/ion-content';
import type { CommentDetails } from '@services/records/documents/comment';
import { type CommentFilter, Comments } from '@services/records/documents/comments';
import type { DocumentComment } from '@services/records/documents/document-comment';
import type { LeadInfo } from '@services/records/leads/lead';
import { DESIGNERS } from '@services/session/designations';
import { UserService } from '@services/session/user.service';

export interface ClosureFilesSettings {
  heading: string;
  emptyText: string;
  marks: { title: string; page: string };
  /** The kinds of files, either as tabs or as types to choose from. */
  tabs?: readonly Tab<string>[];
  types?: readonly string[];
  firstKind: string;
  filter: (kind: string) => CommentFilter;
  lastKey: (kind: string, lead: LeadInfo) => CommentDetails['KEYS'][number];
}

/** What the screens for a site's closure images and for its closure documents have in common. */
@Component({
  selector: 'app-closure-files',
  imports: [
    DocumentBarComponent,
    DocumentBoardComponent,
    FieldComponent,
    IonContent,
    LoadFailedComponent,
    PageHeaderComponent,
    SelectComponent,
    SwipeTabsDirective,
    TabBarComponent,
  ],
  templateUrl: './closure-files.component.html',
  styles: `
    :host {
      display: contents;
    }

    @media (width < 768px) {
      app-document-bar {
        flex: auto;
      }
    }
  `,
})
export class ClosureFilesComponent implements OnInit {
  readonly settings = input.required<ClosureFilesSettings>();
  readonly leadId = input.required<string>();
  readonly dealerCode = input.required<string>();
  readonly comingFrom = input<string>();

  private readonly comments = inject(Comments);
  private readonly user = inject(UserService);

  protected readonly leadInfo = new LoadedLead(this.leadId, this.dealerCode);
  protected readonly chosen = signal('');
  protected readonly kind = computed(() => this.chosen() || this.settings().firstKind);
  protected readonly kinds = computed(() => this.settings().tabs?.map(({ value }) => value) ?? []);
  protected readonly documents = new LeadDocuments({
    siteId: this.leadId,
    lead: this.leadInfo.lead,
    shelf: () => this.shelfOf(this.kind()),
  });

  protected readonly isReadOnly = computed(() => this.comingFrom() === 'HISTORY1');
  protected readonly worksHere = computed(
    () => !this.isReadOnly() && !this.user.ISDNO() && !this.user.isOneOf(DESIGNERS),
  );
  /** Whether files can be changed. A document that is filed in another stage would never be listed. */
  protected readonly mayChange = computed(
    () =>
      this.worksHere() && this.leadInfo.lead()?.CURRENT_STAGE === 'SITE_CLOSURE' && !this.leadInfo.hasMoved(),
  );

  ngOnInit(): void {
    void this.leadInfo.load();
    void this.documents.getImgList();
  }

  protected readonly typeOf = ({ COMMENT_DETAILS }: DocumentComment) =>
    `Type : ${COMMENT_DETAILS.COMMENT_BODY}`;

  protected onTabChanged(kind: string): void {
    this.chosen.set(kind);
    void this.documents.getImgList();
  }

  private shelfOf(kind: string): Shelf {
    const { marks, filter, lastKey } = this.settings();
    const by = this.dealerCode();
    return {
      filter: filter(kind),
      commentOf: (lead, file) =>
        this.comments.newDocument(lead, { ...marks, ...file, by, body: kind, keys: [lastKey(kind, lead)] }),
    };
  }
}
