import { NgTemplateOutlet } from '@angular/common';
import { Component, computed, inject, input, type Signal, signal } from '@angular/core';
import { OverlayRef } from '../views/overlays';
import type { Dialog, DialogButton, DialogValues, Message, MessageBlock } from './dialog';

const tickImage = 'assets/imgs/tick.svg';

@Component({
  selector: 'app-dialog',
  imports: [NgTemplateOutlet],
  templateUrl: './dialog.component.html',
  styleUrl: './dialog.component.css',
})
export class DialogComponent {
  readonly dialog = input.required<Dialog<unknown>>();
  /** The name of the dialog's site, if the user could take it to be about another one. */
  readonly about = input.required<Signal<string | undefined>>();

  private readonly overlay = inject(OverlayRef);

  protected readonly tickImage = tickImage;
  protected readonly entries = Object.entries;
  protected readonly busy = signal(false);
  protected readonly primary = computed(() => {
    const { buttons } = this.dialog();
    return buttons.find((button) => button.primary) ?? buttons.at(-1);
  });

  protected blocksOf(message: Message = []): MessageBlock[] {
    return [message].flat().map((part) => (typeof part === 'string' ? { text: part } : part));
  }

  protected async press(button: DialogButton<unknown>, form: HTMLFormElement): Promise<void> {
    // A button that only closes, such as "Cancel", also works while the request of another button hangs.
    if (!button.handler) return this.overlay.close(button.result);
    if (this.busy()) return;
    this.busy.set(true);
    const typed = [...new FormData(form)] as [string, string][];
    // A copied password or link often has a blank at its end, so that is cut off. A text of blanks only
    // stays, since some steps accept it.
    const values = typed.map(([name, text]) => [name, text.trim() || text]);
    let stayOpen = true;
    try {
      stayOpen = (await button.handler(Object.fromEntries(values) as DialogValues)) === false;
    } finally {
      if (stayOpen) this.busy.set(false);
      else this.overlay.close(button.result);
    }
  }
}
