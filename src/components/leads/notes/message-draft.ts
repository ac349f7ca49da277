import { computed, DestroyRef, inject, type Signal, signal, type WritableSignal } from '@angular/core';
import { Uploads } from '@services/files/uploads';
import type { Check } from '@services/writes/submitter';

export interface Message {
  /** The text exactly as it was typed. */
  text: string;
  links: string[];
}

/** A note or a query that is being written. Create it in the class that sends it. */
export class MessageDraft {
  private readonly uploads = inject(Uploads);
  readonly form = inject(DestroyRef);
  /** The picture chooser's own list, to which it still adds late pictures. Each message starts a new one. */
  private readonly pick = signal(signal<string[]>([]));

  readonly text = signal('');
  readonly links = computed(() => this.pick()());
  private readonly isWaiting = computed(() => this.uploads.isWaiting(this.form));
  readonly hasContent = computed(() => !!this.text().trim() || !!this.links().length || this.isWaiting());
  private readonly sending = signal<Message | undefined>(undefined);
  /** Whether closing the screen would lose the message. One that is being sent is stored in any case. */
  readonly isUnsent = computed(() => {
    const sent = this.sending();
    const isSent =
      !this.isWaiting() &&
      this.text() === sent?.text &&
      this.links().every((link) => sent.links.includes(link));
    return this.hasContent() && !isSent;
  });
  readonly message = computed<Message>(() => ({ text: this.text(), links: this.links() }));

  /** The check that no picture is still being uploaded, as it would be missing in the stored message. */
  readonly isComplete = computed((): Check => [
    !this.isWaiting(),
    'A picture is not stored yet. Please wait for it, or give it up.',
  ]);

  /** While `isSettled`, the text can't be changed any more, but pictures can still be added. */
  constructor(readonly isSettled: Signal<boolean> = signal(false)) {}

  /** Attaches newly picked pictures, in place of those that were picked before. */
  attach(pick: WritableSignal<string[]>): void {
    this.pick.set(pick);
  }

  deleteImg(position: number): void {
    this.pick().update((links) => links.filter((_, index) => index !== position));
  }

  async during<Result>(message: Message, sending: Promise<Result>): Promise<Result> {
    this.sending.set(message);
    return sending.finally(() => this.sending.set(undefined));
  }

  /** Removes what was sent. Text and pictures that the user has added during the sending stay. */
  clear(sent: Message): void {
    this.attach(signal(this.links().filter((link) => !sent.links.includes(link))));
    this.text.update((text) => (text.trim() === sent.text.trim() ? '' : text));
  }
}
