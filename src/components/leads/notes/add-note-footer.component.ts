import { afterRenderEffect, Component, ElementRef, inject, input, type OnInit, signal } from '@angular/core';
import { Loader } from '@services/feedback/loader';
import { FileOutput } from '@services/files/file-output';
import { NOTES_PAGE } from '@services/records/documents/comment';
import { Comments } from '@services/records/documents/comments';
import type { LeadInfo } from '@services/records/leads/lead';
import { submitter } from '@services/writes/submitter';
import { IconButtonComponent } from '../../ui/icon/icon-button.component';
import type { AddNoteContentComponent } from './add-note-content.component';
import type { MessageDraft } from './message-draft';
import { MessageInputComponent } from './message-input.component';

/** The buttons to write a note and to download all of them. It stands after the screen's `ion-content`. */
@Component({
  selector: 'add-note-footer',
  imports: [IconButtonComponent, MessageInputComponent],
  templateUrl: './add-note-footer.component.html',
  styleUrl: './add-note-footer.component.css',
})
export class AddNoteFooterComponent implements OnInit {
  readonly leadInfo = input.required<LeadInfo>();
  /** The list of notes above, which also prints them. */
  readonly notes = input.required<AddNoteContentComponent | undefined>();
  /** The note that is being written. The screen holds it, so that it stays when the tab changes. */
  readonly draft = input.required<MessageDraft>();

  private readonly comments = inject(Comments);
  private readonly output = inject(FileOutput);
  private readonly loader = inject(Loader);
  private readonly submit = submitter();
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  protected readonly showInputFooter = signal(false);

  constructor() {
    afterRenderEffect(() => {
      this.showInputFooter();
      // The element with the keyboard focus may be gone: the button that opens a note, or the field of the
      // note that was sent. The focus then goes to what has taken its place.
      if (document.activeElement === document.body)
        this.host.querySelector<HTMLElement>('textarea, .filled')?.focus();
    });
  }

  ngOnInit(): void {
    this.showInputFooter.set(this.draft().hasContent());
  }

  protected addComment(): void {
    const message = this.draft().message();
    const note = { title: 'TEST', body: message.text.trim(), page: NOTES_PAGE, links: message.links };
    void this.submit({
      checks: [[note.body !== '', 'Please Enter Your Note.'], this.draft().isComplete()],
      letsTypeOn: true,
      send: () =>
        this.draft().during(
          message,
          this.comments.add(this.comments.newComment(this.leadInfo(), note), {
            kind: 'note',
            another: 'repeats',
          }),
        ),
      toast: 'Notes Added Successfully',
      done: () => {
        this.draft().clear(message);
        this.showInputFooter.set(this.draft().hasContent());
      },
    });
  }

  protected async makePDF(notes: AddNoteContentComponent): Promise<void> {
    const html = await this.loader.during(notes.addNoteDiscussionHTMLString());
    this.loader.showLoader();
    await this.output.htmlStringToPdf(html, `${this.leadInfo().SITE_ID}_Discussion_Notes`);
  }
}
