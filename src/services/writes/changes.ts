import { DestroyRef, inject, Injectable } from '@angular/core';
import { Loader } from '../feedback/loader';
import { refusal } from '../requests/replies';
import { Queues } from './queues';

/** A lead's number, or the name of a list. */
export type Subject = string | number;

/** What lists or counts leads follows this: `followWrites(LEADS, …)`. Any of them can join or leave a list. */
export const LEADS = 'leads';

/** Milliseconds. Whoever is back sooner has only looked something up elsewhere. */
const LONG_AWAY = 60_000;

/** Something that shows what is stored. */
interface Follower {
  about: () => Subject | undefined;
  /** Takes in at once what a write has left on a lead. That can have been `sent` long before, if no answer came. */
  takeIn?: (left: object, sent: number) => unknown;
  /** Does nothing while it is covered. */
  readAgain?: () => unknown;
  /** Whether it is also read again when others may have changed it meanwhile. */
  ages?: () => boolean;
}

/** Tells whatever shows something when that has changed. */
@Injectable({ providedIn: 'root' })
export class Changes {
  private readonly queues = inject(Queues);
  private readonly loader = inject(Loader);
  private readonly revisions = new Map<string, number>();
  /** What has changed since its followers were told. */
  private readonly untold = new Set<string>();

  readonly followers = new Set<Follower>();
  /** While they start to read again after an absence. Then a failure is their screen's alone to tell. */
  isReturning = false;

  constructor() {
    let left = Infinity;
    document.addEventListener('visibilitychange', () => {
      if (document.hidden) left = Date.now();
      else if (Date.now() - left < LONG_AWAY) return;
      else if (navigator.onLine) this.readInSight();
      else addEventListener('online', () => this.readInSight(), { once: true });
    });
  }

  /** What is in sight can be out of date, as others work on the same leads. What has been typed stays, and nobody waits. */
  readInSight(): void {
    this.isReturning = true;
    try {
      this.readAgain(({ ages }) => ages?.());
    } finally {
      this.isReturning = false;
    }
  }

  /** Each of these was changed by a write, or is not as it was shown. */
  changed(...subjects: Subject[]): void {
    for (const about of subjects.map(String)) {
      this.revisions.set(about, (this.revisions.get(about) ?? 0) + 1);
      this.untold.add(about);
      void this.tell(about);
    }
  }

  /** The same for a lead on which a write has `left` this. */
  stored(left: { SITE_ID?: unknown }, sent = Date.now()): void {
    for (const { takeIn } of [...this.followers]) takeIn?.(left, sent);
    if (left.SITE_ID) this.changed(left.SITE_ID as Subject);
    this.changed(LEADS);
  }

  /** A read during which its subject has changed is out of date, and made again. */
  async latest<Value>(about: Subject, read: () => Promise<Value>): Promise<Value> {
    const revision = this.revisions.get(String(about));
    const value = await read();
    return revision === this.revisions.get(String(about)) ? value : this.latest(about, read);
  }

  /** Ends a step that rests on what no longer holds, and has the screens show what is stored now. */
  turnDown(reason: string, ...outdated: Subject[]): never {
    this.changed(...outdated);
    throw refusal(reason);
  }

  /** Not while more is on its way, or about to be: several writes are followed by one read. */
  private async tell(about: string): Promise<void> {
    do {
      await this.queues.end(about);
      await new Promise((resume) => setTimeout(resume));
    } while (this.queues.end(about));
    if (!this.untold.delete(about)) return;
    this.readAgain((follower) => String(follower.about()) === about);
  }

  private readAgain(concerns: (one: Follower) => boolean | undefined): void {
    this.loader.quietly(() => {
      for (const follower of [...this.followers]) if (concerns(follower)) follower.readAgain?.();
    });
  }
}

/** For as long as the calling component lives. */
export function follow(follower: Follower): void {
  const { followers } = inject(Changes);
  followers.add(follower);
  inject(DestroyRef).onDestroy(() => followers.delete(follower));
}
