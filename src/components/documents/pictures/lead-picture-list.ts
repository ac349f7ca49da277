import { computed, inject, type Signal, signal } from '@angular/core';
import { DevicePosition } from '@services/device/device-position';
import { Loader } from '@services/feedback/loader';
import { Toasts } from '@services/feedback/toasts';
import { stampedName } from '@services/files/compress-image.service';
import type { StoredFile } from '@services/files/uploads';
import { UserService } from '@services/session/user.service';
import { backEndMoment, distinctMoment } from '@services/values/dates';
import { ImageLists, type LeadImageList } from '@services/records/documents/image-lists';
import type { LeadImageEntry, LeadInfo } from '@services/records/leads/lead';
import type { StoredImageList } from '@services/records/documents/stored-image-list';

export interface PictureListOwner {
  lead: Signal<LeadInfo | undefined>;
  dealerCode: Signal<string>;
  /** Reads under the signed-in user's id, not under that of the lead's creator. */
  readsAsUser?: boolean;
}

/** One list of a `LeadPictures`: what it shows, and what is stored. A request that fails says so itself. */
export class LeadPictureList {
  private readonly lists = inject(ImageLists);
  private readonly toasts = inject(Toasts);
  private readonly loader = inject(Loader);
  private readonly user = inject(UserService);
  private readonly position = inject(DevicePosition);
  private readonly lastRead = signal<StoredImageList | { state: 'failed' } | undefined>(undefined);

  readonly entries = signal<readonly LeadImageEntry[]>([]);
  /** How the last read went; absent until the first has ended. */
  readonly state = computed(() => this.lastRead()?.state);

  constructor(
    private readonly eventType: string,
    private readonly owner: PictureListOwner,
  ) {}

  /** What it is written under. */
  get name(): LeadImageList {
    return {
      SITE_ID: this.owner.lead()?.SITE_ID ?? '',
      USER_ID: this.user.USERNAME(),
      AGENT_CODE: this.owner.dealerCode(),
      IMAGE_EVENT_TYPE: this.eventType,
    };
  }

  async read(): Promise<void> {
    const lead = this.owner.lead();
    if (!lead) return;
    const USER_ID = this.owner.readsAsUser ? this.user.USERNAME() : (lead.CREATED_BY ?? '');
    try {
      const stored = await this.lists.read({ ...this.name, USER_ID, AGENT_CODE: lead.AGENT_CODE });
      this.lastRead.set(stored);
      if (stored.state === 'sound') this.entries.set(stored.entries);
    } catch (failure) {
      this.lastRead.set({ state: 'failed' });
      this.toasts.showFailure(failure);
    }
  }

  /** For a file that has arrived in the store. It shows, and counts, once `postImage` has recorded it. */
  entryOf(siteId: string, { assetUrl, file }: StoredFile): LeadImageEntry {
    const now = distinctMoment();
    const extension = file.name.split('.').slice(1, 2);
    return {
      IMAGE_PATH: assetUrl,
      IMAGE_CAPTION: [stampedName(siteId, file.name, now), ...extension].join('.'),
      UPLOADED_DATE: backEndMoment(now),
      latitude: this.position.currentLatitude,
      longitude: this.position.currentLongitude,
    };
  }

  /** Resolves with whether the list was written. */
  async postImage(entries: readonly LeadImageEntry[]): Promise<boolean> {
    try {
      await this.loader.during(this.write(entries));
    } catch (failure) {
      this.toasts.showFailure(failure);
      return false;
    }
    return true;
  }

  /** Rejects when the list was not written, and leaves the telling to its caller. */
  async write(entries: readonly LeadImageEntry[]): Promise<void> {
    await this.lists.write(this.name, entries);
    this.entries.set(entries);
    this.lastRead.set({ state: 'sound', entries: [...entries] });
  }

  /** Writes back what can be kept of a damaged list. Resolves with whether that worked. */
  async fixImageUploadData(): Promise<boolean> {
    const stored = this.lastRead();
    if (stored?.state === 'damaged' && stored.entries) return this.postImage(stored.entries);
    this.entries.set([]);
    this.toasts.showToast('Unable to fix images.Please contact zivav team!');
    return false;
  }

  /** The entry is found by its link, since a read in between makes new entries. */
  without({ IMAGE_PATH }: LeadImageEntry): LeadImageEntry[] {
    const position = this.entries().findIndex((entry) => entry.IMAGE_PATH === IMAGE_PATH);
    return this.entries().filter((_, index) => index !== position);
  }
}
