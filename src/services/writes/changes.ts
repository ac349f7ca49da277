import { DestroyRef, inject, Injectable } from '@angular/core';
import { Loader } from '../feedback/loader';
import { refusal } from '../requests/replies';
import { Queues } from './queues';

/** A lead's number, or the name of a list. */
export type Subject = string | number;

/** A list or a count of leads follows this: `followWrites(LEADS, …)`. Any change can add or remove a lead. */
export const LEADS = 'leads';

/** Milliseconds. After a shorter absence from the app, nothing is read again. */
const LONG_AWAY = 60_000;

/** Something that shows stored data, and wants to know when that changes. */
interface Follower {
  about: () => Subject | undefined;
  /** Gets at once what a write has stored on a lead. The write can have been `sent` long before. */
  takeIn?: (outcome: object, sent: number) => unknown;
  /** Reads the data again, unless another screen covers it. */
  readAgain?: () => unknown;
  /** Whether the data is also read again after an absence from the app, as others may have changed it. */
  ages?: () => boolean;
}

/** Tells everything that shows stored data when that has changed. */
@Injectable({ providedIn: 'root' })
export class Changes {
  private readonly queues = inject(Queues);
  private readonly loader = inject(Loader);
  private readonly revisions = new Map<string, number>();
  /** The subjects that have changed, but whose followers haven't been told yet. */
  private readonly untold = new Set<string>();

  readonly followers = new Set<Follower>();
  /**
   * True while the followers start to read again after an absence. If such a read fails, only its screen says
   * so, and no alert.
   */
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

  /** Reads again what is in sight, without a loader, as others work on the same leads. Typed entries stay. */
  readInSight(): void {
    this.isReturning = true;
    try {
      this.readAgain(({ ages }) => ages?.());
    } finally {
      this.isReturning = false;
    }
  }

  /** Has the followers of these subjects read again. Call it when a write or a colleague has changed them. */
  changed(...subjects: Subject[]): void {
    for (const about of subjects.map(String)) {
      this.revisions.set(about, (this.revisions.get(about) ?? 0) + 1);
      this.untold.add(about);
      void this.tell(about);
    }
  }

  /** Gives the followers the `outcome` of a write on a lead, and has the lead and all lists read again. */
  tellStored(outcome: { SITE_ID?: unknown }, sent = Date.now()): void {
    for (const { takeIn } of [...this.followers]) takeIn?.(outcome, sent);
    if (outcome.SITE_ID) this.changed(outcome.SITE_ID as Subject);
    this.changed(LEADS);
  }

  /** Makes a read, and repeats it if its subject has changed meanwhile: the answer is out of date then. */
  async latest<Value>(about: Subject, read: () => Promise<Value>): Promise<Value> {
    const revision = this.revisions.get(String(about));
    const value = await read();
    return revision === this.revisions.get(String(about)) ? value : this.latest(about, read);
  }

  /** Ends a step because what it rests on has changed, and has the screens show what is stored now. */
  turnDown(reason: string, ...outdated: Subject[]): never {
    this.changed(...outdated);
    throw refusal(reason);
  }

  /**
   * Has the followers of a subject read again, but only once no more writes about it are waiting, so that
   * several writes cause one read.
   */
  private async tell(about: string): Promise<void> {
    do {
      await this.queues.end(about);
      await new Promise((resume) => setTimeout(resume));
    } while (this.queues.isBusy(about));
    if (!this.untold.delete(about)) return;
    this.readAgain((follower) => String(follower.about()) === about);
  }

  private readAgain(concerns: (one: Follower) => boolean | undefined): void {
    this.loader.quietly(() => {
      for (const follower of [...this.followers]) if (concerns(follower)) follower.readAgain?.();
    });
  }
}

/** Adds a follower for as long as the calling component lives. */
export function follow(follower: Follower): void {
  const { followers } = inject(Changes);
  followers.add(follower);
  inject(DestroyRef).onDestroy(() => followers.delete(follower));
}
