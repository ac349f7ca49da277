import { inject, Injectable } from '@angular/core';
import { Dialogs } from './dialogs';
import { Toasts } from './toasts';

const RELOAD = 'Please reload the page to go on. Save what you have typed first.';

/**
 * Says why a part of the app can't be loaded. Parts are downloaded when they are first used. For a window
 * that has been open for long, the server can have a newer version by then, and the old parts no longer.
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

/** Says why a reload is needed, or gives nothing if it would not help. */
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
  // With this message, Firefox has given up a part: it tries again only after a reload.
  const isGivenUp = String(failure).includes('error loading dynamically imported module');
  return isGivenUp ? 'A part of the app could not be loaded.' : undefined;
}
