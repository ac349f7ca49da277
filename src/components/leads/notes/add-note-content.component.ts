import { Component, computed, inject, input, type OnInit } from '@angular/core';
import { Loader } from '@services/feedback/loader';
import { followWrites } from '@services/navigation/follow-writes';
import { PopoverService } from '@services/openers/popover.service';
import { type CommentRecord, NOTES_PAGE } from '@services/records/documents/comment';
import { Comments } from '@services/records/documents/comments';
import type { LeadInfo } from '@services/records/leads/lead';
import { Leads } from '@services/records/leads/leads';
import { noneIfRefused } from '@services/requests/replies';
import { formatDate } from '@services/values/dates';
import { DocumentTileComponent } from '../../documents/document-tile.component';
import { EmptyStateComponent } from '../../ui/state/empty-state.component';
import { LoadFailedComponent } from '../../ui/state/load-failed.component';
import { ToldLookup } from '../../ui/state/told-lookup';
import { createNativeHTMLContentForPDF } from './discussion-notes';

/** Shows a lead's discussion notes. It loads them when it is created, and again after each write. */
@Component({
  selector: 'add-note-content',
  imports: [DocumentTileComponent, EmptyStateComponent, LoadFailedComponent],
  templateUrl: './add-note-content.component.html',
  host: { class: 'stack' },
  styles: `
    h3 {
      max-width: 110ch;
      font-weight: 500;
      white-space: pre-wrap;
      overflow-wrap: anywhere;
    }

    .heading-row {
      font-size: var(--text-small);
    }
  `,
})
export class AddNoteContentComponent implements OnInit {
  readonly leadInfo = input.required<LeadInfo>();
  /** Whether a desk shows the notes: it sees those of all authors, and opens pictures in its own viewer. */
  readonly onDesk = input(false);
  /** Whether there are notes that the footer below can print. */
  readonly hasNotes = computed(() => !!this.addNoteList.shown()?.length);

  private readonly leads = inject(Leads);
  private readonly comments = inject(Comments);
  private readonly popovers = inject(PopoverService);
  private readonly loader = inject(Loader);

  protected readonly addNoteList = new ToldLookup<CommentRecord[]>();
  protected readonly formatDate = formatDate;

  constructor() {
    followWrites(this.leadInfo, () => this.addNoteList.retry());
  }

  ngOnInit(): void {
    void this.loader.during(this.getCommentList());
  }

  /** Gives the notes as a printable document. They are read again, as colleagues may have added some. */
  async addNoteDiscussionHTMLString(): Promise<string> {
    const { SITE_ID, AGENT_CODE } = this.leadInfo();
    const reading = this.leads.loadLead(SITE_ID, AGENT_CODE).catch(() => undefined);
    const [lead = this.leadInfo()] = await Promise.all([reading, this.addNoteList.retry()]);
    return createNativeHTMLContentForPDF(lead, this.addNoteList.shown() ?? []);
  }

  protected getCommentList(): Promise<unknown> {
    const { AGENT_CODE, SITE_ID } = this.leadInfo();
    const filter = {
      ...(!this.onDesk() && { COMMNENTED_BY: AGENT_CODE }),
      BLOCK_ID: SITE_ID,
      PAGE_TITLE: NOTES_PAGE,
    };
    return this.addNoteList.load(() => this.comments.findComments(filter).catch(noneIfRefused));
  }

  protected openImage(imgData: string, totalImgIndex: number, selectedImgIndex: number): void {
    const picture = { imgData, totalImgIndex, selectedImgIndex };
    if (this.onDesk()) void this.popovers.openWebImageviewer(picture);
    else void this.popovers.openImageViewer({ ...picture, eventType: 'ADD_NOTE' });
  }
}
