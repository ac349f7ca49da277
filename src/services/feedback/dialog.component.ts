import { Component, computed, inject, input, signal } from '@angular/core';
import type { Dialog, DialogButton, DialogValues, MessageBlock } from './dialog';
import { OverlayRef } from './overlays';

const tickImage = 'assets/imgs/tick.svg';

@Component({
  selector: 'app-dialog',
  templateUrl: './dialog.component.html',
  styleUrl: './dialog.component.css',
})
export class DialogComponent {
  readonly dialog = input.required<Dialog<unknown>>();

  private readonly overlay = inject(OverlayRef);

  protected readonly tickImage = tickImage;
  protected readonly entries = Object.entries;
  protected readonly busy = signal(false);
  protected readonly parts = computed(() =>
    [this.dialog().message ?? []]
      .flat()
      .map((part): MessageBlock => (typeof part === 'string' ? { text: part } : part)),
  );
  protected readonly primary = computed(() => {
    const { buttons } = this.dialog();
    return buttons.find((button) => button.primary) ?? buttons.at(-1);
  });

  protected async press(button: DialogButton<unknown>, form: HTMLFormElement): Promise<void> {
    if (this.busy()) return;
    this.busy.set(true);
    let stayOpen = true;
    try {
      stayOpen = (await button.handler?.(Object.fromEntries(new FormData(form)) as DialogValues)) === false;
    } finally {
      if (stayOpen) this.busy.set(false);
      else this.overlay.close(button.result);
    }
  }
}
