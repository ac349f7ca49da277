import { inject, Injectable } from '@angular/core';
import { Dialogs } from './dialogs';
import { Toasts } from './toasts';

const RELOAD = 'Please reload the page to go on. Save what you have typed first.';

/**
 * Much of the app comes only when it is first used. In a window that has been open for long, the server may have another
 * version by then, and no longer those parts.
 */
@Injectable({ providedIn: 'root' })
export class NewVersion {
  private readonly dialogs = inject(Dialogs);
  private readonly toasts = inject(Toasts);

  /** Tells why something could not be loaded or made: that a reload is needed, or else the `reason`. */
  async tellOr(reason: string, failure: unknown): Promise<void> {
    const cause = await whyReload(failure);
    if (!cause) return this.toasts.showToast(reason);
    const buttons = [{ text: 'Later' }, { text: 'Reload', result: true }];
    const message = `${cause} ${RELOAD}`;
    void this.dialogs.open({ message, buttons }).then((isMeant) => isMeant && location.reload());
  }
}

/** Gives nothing where a reload would not help. */
async function whyReload(failure: unknown): Promise<string | undefined> {
  const scripts = [...document.scripts].map(({ src }) => src.slice(src.lastIndexOf('/') + 1));
  const own = scripts.find((name) => name.startsWith('main'));
  const options: RequestInit = { cache: 'no-store', signal: AbortSignal.timeout(5000) };
  const page = await fetch(document.baseURI, options).then(
    (reply) => reply.text(),
    () => '',
  );
  if (!own || !page.includes('<app-root')) return undefined;
  // The server's start page names another script than this window has started with.
  if (!page.includes(own)) return 'There is a new version of the app.';
  // Firefox, in these words, never asks again for what it could not get.
  const isGivenUp = String(failure).includes('error loading dynamically imported module');
  return isGivenUp ? 'A part of the app could not be loaded.' : undefined;
}
