import {
  afterRenderEffect,
  Component,
  type ElementRef,
  inject,
  input,
  signal,
  viewChild,
} from '@angular/core';
import { AppEvents } from '@services/events/app-events';
import { Loader } from '@services/feedback/loader';
import { submitter } from '@services/feedback/submitter';
import { FileOutput } from '@services/files/file-output';
import { PopoverService } from '@services/navigation/popover.service';
import { Comments } from '@services/records/comments';
import type { LeadInfo } from '@services/records/lead';
import { DocumentTileComponent } from '../documents/document-tile.component';
import { IconButtonComponent } from '../icon/icon-button.component';
import { NOTES_PAGE } from './discussion-notes';

/** Writes a discussion note, and downloads all of them. It stands after the screen's `ion-content`. */
@Component({
  selector: 'add-note-footer',
  imports: [DocumentTileComponent, IconButtonComponent],
  templateUrl: './add-note-footer.component.html',
  styleUrl: './add-note-footer.component.css',
})
export class AddNoteFooterComponent {
  readonly leadInfo = input.required<LeadInfo>();
  /** The printable notes of the list above. */
  readonly notesHtml = input.required<string>();

  private readonly comments = inject(Comments);
  private readonly popovers = inject(PopoverService);
  private readonly output = inject(FileOutput);
  private readonly loader = inject(Loader);
  private readonly events = inject(AppEvents);
  private readonly submit = submitter();
  private readonly textArea = viewChild<ElementRef<HTMLTextAreaElement>>('text');

  protected readonly showInputFooter = signal(false);
  protected readonly addNoteInput = signal('');
  /** Holds the chooser's own list, to which late pictures are still added. Each note starts a new one. */
  protected readonly addNoteImg = signal(signal<string[]>([]));

  constructor() {
    afterRenderEffect(() => this.textArea()?.nativeElement.focus());
  }

  protected write(textArea: HTMLTextAreaElement): void {
    this.addNoteInput.set(textArea.value);
    textArea.style.height = '0';
    const borders = textArea.offsetHeight - textArea.clientHeight;
    textArea.style.height = `${textArea.scrollHeight + borders}px`;
  }

  protected async imagePopOver(tap: Event): Promise<void> {
    this.addNoteImg.set(await this.popovers.openImagePopover(tap, { siteId: this.leadInfo().SITE_ID }));
  }

  protected deleteImg(position: number): void {
    this.addNoteImg().update((links) => links.filter((_, index) => index !== position));
  }

  protected addComment(): void {
    const note = {
      title: 'TEST',
      body: this.addNoteInput().trim(),
      page: NOTES_PAGE,
      links: this.addNoteImg()(),
    };
    void this.submit({
      checks: [[note.body !== '', 'Please Enter Your Note.']],
      send: () => this.comments.add(this.comments.newComment(this.leadInfo(), note)),
      toast: 'Notes Added Successfully',
      done: () => {
        this.clear(note.body, note.links);
        this.events.publish('notesAdded');
      },
    });
  }

  protected makePDF(): void {
    this.loader.showLoader();
    void this.output.htmlStringToPdf(this.notesHtml(), `${this.leadInfo().SITE_ID}_Discussion_Notes`);
  }

  /** Takes out what was sent. What was typed or attached while the reply was on its way stays. */
  private clear(sentText: string, sentLinks: string[]): void {
    this.addNoteImg.set(signal(this.addNoteImg()().filter((link) => !sentLinks.includes(link))));
    this.addNoteInput.update((text) => (text.trim() === sentText ? '' : text));
    if (!this.addNoteInput() && !this.addNoteImg()().length) this.showInputFooter.set(false);
  }
}
