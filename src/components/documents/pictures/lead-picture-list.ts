import { computed, inject, type Signal, signal } from '@angular/core';
import { DevicePosition } from '@services/device/device-position';
import { Loader } from '@services/feedback/loader';
import { Toasts } from '@services/feedback/toasts';
import { stampedName } from '@services/files/compress-image.service';
import type { StoredFile } from '@services/files/uploads';
import { ImageLists, type LeadImageList } from '@services/records/documents/image-lists';
import type { ListChange, StoredImageList } from '@services/records/documents/stored-image-list';
import type { LeadImageEntry, LeadInfo } from '@services/records/leads/lead';
import { UserService } from '@services/session/user.service';
import { backEndMoment, distinctMoment } from '@services/values/dates';

export interface PictureListOwner {
  lead: Signal<LeadInfo | undefined>;
  dealerCode: Signal<string>;
  /** Whether lists are read under the signed-in user's id, instead of that of the lead's creator. */
  readsAsUser?: boolean;
}

/**
 * One list of a `LeadPictures`: what it shows, and how it is read and changed. It tells the user itself when
 * a request fails, except in `change`.
 */
export class LeadPictureList {
  private readonly lists = inject(ImageLists);
  private readonly toasts = inject(Toasts);
  private readonly loader = inject(Loader);
  private readonly user = inject(UserService);
  private readonly position = inject(DevicePosition);
  private readonly lastRead = signal<StoredImageList | { state: 'failed' } | undefined>(undefined);

  readonly entries = signal<readonly LeadImageEntry[]>([]);
  /** The result of the last read; `undefined` until the first has ended. */
  readonly state = computed(() => this.lastRead()?.state);

  constructor(
    private readonly eventType: string,
    private readonly owner: PictureListOwner,
  ) {}

  /** The keys under which the service stores the list. */
  get name(): LeadImageList {
    return {
      SITE_ID: this.owner.lead()?.SITE_ID ?? '',
      USER_ID: this.user.USERNAME(),
      AGENT_CODE: this.owner.dealerCode(),
      IMAGE_EVENT_TYPE: this.eventType,
    };
  }

  async read(): Promise<void> {
    if (!this.owner.lead()) return;
    try {
      const stored = await this.lists.read(this.nameToRead());
      this.lastRead.set(stored);
      if (stored.state === 'sound') this.entries.set(stored.entries);
    } catch (failure) {
      this.lastRead.set({ state: 'failed' });
      this.toasts.showFailure(failure);
    }
  }

  /** Makes the entry for an uploaded file. The file shows and counts only once the entry was added. */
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

  /** Changes the stored list, and tells the user of a failure. Resolves with whether it worked. */
  async postImage(change: ListChange): Promise<boolean> {
    try {
      await this.loader.during(this.change(change));
    } catch (failure) {
      this.toasts.showFailure(failure);
      return false;
    }
    return true;
  }

  /** Changes the stored list. If that fails it rejects, and the caller has to tell the user. */
  async change(change: ListChange): Promise<void> {
    const entries = await this.lists.change(this.name, this.nameToRead(), change);
    this.entries.set(entries);
    this.lastRead.set({ state: 'sound', entries: [...entries] });
  }

  /** Writes back what can be kept of a damaged list. Resolves with whether that worked. */
  async fixImageUploadData(): Promise<boolean> {
    const stored = this.lastRead();
    if (stored?.state === 'damaged' && stored.entries) return this.postImage({ repairs: true });
    this.entries.set([]);
    this.toasts.showToast('Unable to fix images.Please contact zivav team!');
    return false;
  }

  private nameToRead(): LeadImageList {
    const { CREATED_BY = '', AGENT_CODE = '' } = this.owner.lead() ?? {};
    return { ...this.name, ...(!this.owner.readsAsUser && { USER_ID: CREATED_BY ?? '' }), AGENT_CODE };
  }
}
