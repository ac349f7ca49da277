import { inject, type Signal, signal } from '@angular/core';
import { DevicePosition } from '../device/device-position';
import { Dialogs } from '../feedback/dialogs';
import { Loader } from '../feedback/loader';
import { Toasts } from '../feedback/toasts';
import { stampedName } from '../files/compress-image.service';
import { AS_PHOTO, type StoredFile, type UploadOptions, Uploads } from '../files/uploads';
import { PopoverService } from '../navigation/popover.service';
import { UserService } from '../session/user.service';
import { writeDate } from '../values/dates';
import { ImageLists, type LeadImageList } from './image-lists';
import type { LeadImageEntry, LeadInfo } from './lead';
import type { StoredImageList } from './stored-image-list';

const UNREADABLE = 'Invalid images uploaded.Please contact zivav team!';
const NOT_REPAIRED = 'Unable to fix images.Please contact zivav team!';

export interface PictureKind {
  eventType: string;
  /** Pictures are shrunk; documents, which may be pictures too, go as they are. */
  takes: 'pictures' | 'documents';
  /** Chosen files are stored where photos always are. */
  inUserFolder?: boolean;
  /** Gives the tiles a close mark. Without it, only the viewer deletes. */
  deletion?: { question: string; toast: string };
}

export interface LeadPicturesSettings<Key extends string> {
  lead: Signal<LeadInfo | undefined>;
  dealerCode: Signal<string>;
  /** In the order in which they are read and repaired. */
  kinds: Record<Key, PictureKind>;
  /** Offers to repair damaged lists. Without it they count as unreadable. */
  repairQuestion?: string;
  /** Says so when a list is loaded that is beyond repair; otherwise only an upload to it does. */
  reportsUnreadable?: boolean;
  /** Reads under the signed-in user's id, not under that of the lead's creator. */
  readsAsUser?: boolean;
}

/**
 * The lists of pictures and files that a screen keeps on its lead; `PictureListComponent` shows one of them.
 * A list is always written whole, so it is written only when its last read was sound.
 */
export class LeadPictures<Key extends string> {
  private readonly lists = inject(ImageLists);
  private readonly uploads = inject(Uploads);
  private readonly popovers = inject(PopoverService);
  private readonly dialogs = inject(Dialogs);
  private readonly toasts = inject(Toasts);
  private readonly loader = inject(Loader);
  private readonly user = inject(UserService);
  private readonly position = inject(DevicePosition);
  private readonly shown = signal<Partial<Record<Key, readonly LeadImageEntry[]>>>({});
  private readonly lastRead = signal<Partial<Record<Key, StoredImageList | { state: 'failed' }>>>({});
  private queue: Promise<unknown> = Promise.resolve();

  constructor(private readonly settings: LeadPicturesSettings<Key>) {}

  kind(key: Key): PictureKind {
    return this.settings.kinds[key];
  }

  entries(key: Key): readonly LeadImageEntry[] {
    return this.shown()[key] ?? [];
  }

  /** How the list's last read went; absent until the first has ended. */
  state(key: Key) {
    return this.lastRead()[key]?.state;
  }

  /** Reads the lists, all unless told which, and then asks once about those that are damaged. */
  getImages(keys: readonly Key[] = this.keys()): Promise<void> {
    return this.inTurn(() => this.load(keys));
  }

  uploadFiles(key: Key, files: readonly File[]): Promise<void> {
    const { takes, inUserFolder } = this.kind(key);
    return this.add(key, files, { shrink: takes === 'pictures', inUserFolder });
  }

  async takePhoto(key: Key): Promise<void> {
    await this.add(key, await this.uploads.takePhoto(), AS_PHOTO);
  }

  async openImage(key: Key, entry: LeadImageEntry): Promise<void> {
    const { USER_ID, AGENT_CODE, SITE_ID, IMAGE_EVENT_TYPE } = this.nameOf(key);
    const entries = this.entries(key);
    const { from } = await this.popovers.openImageViewer({
      userId: USER_ID,
      dealerCode: AGENT_CODE,
      siteId: SITE_ID,
      imgData: entry,
      imgArray: entries,
      totalImgIndex: entries.length,
      selectedImgIndex: entries.indexOf(entry) + 1,
      eventType: IMAGE_EVENT_TYPE,
    });
    if (from === 'backdrop') return;
    this.show(key, without(entries, entry));
    const keys = this.keys();
    await this.getImages(keys.slice(keys.indexOf(key)));
  }

  async confirmDelete(key: Key, entry: LeadImageEntry): Promise<void> {
    const { deletion } = this.kind(key);
    if (!deletion || !(await this.dialogs.ask(deletion.question))) return;
    await this.change(key, async () => {
      if (await this.postImage(key, without(this.entries(key), entry))) this.toasts.showToast(deletion.toast);
    });
  }

  private async add(key: Key, files: readonly File[], how: Partial<UploadOptions>): Promise<void> {
    if (!files.length) return;
    const siteId = this.nameOf(key).SITE_ID;
    await this.change(key, async () => {
      const stored = (file: StoredFile) => this.pushImage(key, siteId, file);
      const arrived = await this.uploads.uploadFiles(files, { ...how, siteId, stored });
      if (arrived.length) await this.postImage(key, this.entries(key));
    });
  }

  private change(key: Key, write: () => Promise<void>): Promise<void> {
    this.loader.showLoader();
    return this.inTurn(async () => {
      if (this.state(key) !== 'sound') await this.load([key], false);
      this.loader.dismissLoader();
      if (this.state(key) === 'sound') await write();
      else if (this.state(key) !== 'failed') this.toasts.showToast(UNREADABLE);
    });
  }

  private async load(
    keys: readonly Key[],
    reportsUnreadable = this.settings.reportsUnreadable,
  ): Promise<void> {
    for (const key of keys) {
      await this.read(key);
      if (reportsUnreadable && this.state(key) === 'unreadable') {
        this.show(key, []);
        this.toasts.showToast(UNREADABLE);
      }
    }
    await this.handleInvalidImageUploaded();
  }

  private async read(key: Key): Promise<void> {
    const lead = this.settings.lead();
    if (!lead) return;
    const USER_ID = this.settings.readsAsUser ? this.user.USERNAME() : (lead.CREATED_BY ?? '');
    try {
      const list = await this.lists.read({ ...this.nameOf(key), USER_ID, AGENT_CODE: lead.AGENT_CODE });
      this.noteRead(key, list);
      if (list.state === 'sound') this.show(key, list.entries);
    } catch (failure) {
      this.noteRead(key, { state: 'failed' });
      this.toasts.showFailure(failure);
    }
  }

  private async handleInvalidImageUploaded(): Promise<void> {
    const { repairQuestion } = this.settings;
    const damaged = this.keys().filter((key) => this.state(key) === 'damaged');
    if (!repairQuestion || !damaged.length) return;
    this.loader.dismissLoader();
    if (!(await this.dialogs.ask(repairQuestion))) return;
    for (const key of damaged) if (!(await this.fixImageUploadData(key))) return;
  }

  private async fixImageUploadData(key: Key): Promise<boolean> {
    const list = this.lastRead()[key];
    const entries = list?.state === 'damaged' ? list.entries : undefined;
    if (entries) return this.postImage(key, entries);
    this.show(key, []);
    this.toasts.showToast(NOT_REPAIRED);
    return false;
  }

  private pushImage(key: Key, siteId: string, { assetUrl, fileName }: StoredFile): void {
    const now = new Date();
    const extension = fileName.split('.').slice(1, 2);
    const entry = {
      IMAGE_PATH: assetUrl,
      IMAGE_CAPTION: [stampedName(siteId, fileName, now), ...extension].join('.'),
      UPLOADED_DATE: writeDate(now, 'yyyy-MM-dd HH:mm:ss'),
      latitude: this.position.currentLatitude,
      longitude: this.position.currentLongitude,
    };
    this.show(key, [...this.entries(key), entry]);
  }

  private async postImage(key: Key, entries: readonly LeadImageEntry[]): Promise<boolean> {
    try {
      await this.loader.during(this.lists.write(this.nameOf(key), entries));
    } catch (failure) {
      this.toasts.showFailure(failure);
      return false;
    }
    this.show(key, entries);
    this.noteRead(key, { state: 'sound', entries: [...entries] });
    return true;
  }

  /** One thing at a time: a read that answered during an upload would drop the files that had arrived. */
  private inTurn(work: () => Promise<void>): Promise<void> {
    const turn = this.queue.then(work);
    this.queue = turn.catch(() => undefined);
    return turn;
  }

  private keys(): Key[] {
    return Object.keys(this.settings.kinds) as Key[];
  }

  private nameOf(key: Key): LeadImageList {
    return {
      SITE_ID: this.settings.lead()?.SITE_ID ?? '',
      USER_ID: this.user.USERNAME(),
      AGENT_CODE: this.settings.dealerCode(),
      IMAGE_EVENT_TYPE: this.kind(key).eventType,
    };
  }

  private show(key: Key, entries: readonly LeadImageEntry[]): void {
    this.shown.update((all) => ({ ...all, [key]: entries }));
  }

  private noteRead(key: Key, list: StoredImageList | { state: 'failed' }): void {
    this.lastRead.update((all) => ({ ...all, [key]: list }));
  }
}

/** By its link, since a read in between makes new entries. */
function without(entries: readonly LeadImageEntry[], { IMAGE_PATH }: LeadImageEntry): LeadImageEntry[] {
  const position = entries.findIndex((entry) => entry.IMAGE_PATH === IMAGE_PATH);
  return entries.filter((_, index) => index !== position);
}
