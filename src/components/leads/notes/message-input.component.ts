import {
  afterRenderEffect,
  Component,
  computed,
  type ElementRef,
  inject,
  input,
  output,
  viewChild,
} from '@angular/core';
import { lockWhileSending } from '@services/feedback/lock';
import { PopoverService } from '@services/openers/popover.service';
import { DocumentTileComponent } from '../../documents/document-tile.component';
import { IconButtonComponent } from '../../ui/icon/icon-button.component';
import type { MessageDraft } from './message-draft';

/** The row to write a note or query: text, camera and "Send". It stands after `ion-content`. */
@Component({
  selector: 'app-message-input',
  imports: [DocumentTileComponent, IconButtonComponent],
  templateUrl: './message-input.component.html',
  styleUrl: './message-input.component.css',
})
export class MessageInputComponent {
  readonly draft = input.required<MessageDraft>();
  readonly label = input.required<string>();
  readonly placeholder = input('Enter here');
  /** The id of the site under which pictures are stored. Without it no pictures can be added. */
  readonly picturesOf = input<string>();
  /** Loads the pictures straight from their links, not through the gateway. */
  readonly direct = input(false);
  readonly send = output();

  private readonly popovers = inject(PopoverService);
  private readonly isSending = lockWhileSending();
  private readonly textArea = viewChild.required<ElementRef<HTMLTextAreaElement>>('text');

  /** Locks the text while a step is being sent: that may close the screen, and lose what is typed here. */
  protected readonly isLocked = computed(() => this.draft().isSettled() || this.isSending());

  constructor() {
    afterRenderEffect(() => {
      const { nativeElement: textArea } = this.textArea();
      textArea.style.height = '0';
      if (!this.draft().text()) return;
      const borders = textArea.offsetHeight - textArea.clientHeight;
      textArea.style.height = `${textArea.scrollHeight + borders}px`;
    });
  }

  protected imagePopOver(tap: Event, siteId: string): void {
    const draft = this.draft();
    void this.popovers.openImagePopover(tap, {
      siteId,
      form: draft.form,
      arrived: (links) => draft.attach(links),
    });
  }
}
