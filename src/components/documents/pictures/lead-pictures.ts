import { inject } from '@angular/core';
import { Dialogs } from '@services/feedback/dialogs';
import { Loader } from '@services/feedback/loader';
import { Toasts } from '@services/feedback/toasts';
import { AS_PHOTO, type StoredFile, type UploadOptions, Uploads } from '@services/files/uploads';
import { PopoverService } from '@services/openers/popover.service';
import { UNREADABLE } from '@services/records/documents/image-lists';
import type { LeadImageEntry } from '@services/records/leads/lead';
import { Turns } from '@services/values/turns';
import { UnsentFiles } from '@services/views/unsent-files';
import { LeadPictureList, type PictureListOwner } from './lead-picture-list';

export interface PictureKind {
  eventType: string;
  /** Pictures are made smaller for the upload. Documents, which can be pictures too, are sent as they are. */
  takes: 'pictures' | 'documents';
  /** Whether chosen files are stored in the user's folder, where photos always go. */
  inUserFolder?: boolean;
  /** Gives the tiles an × that deletes, with these texts. Without it, only the viewer can delete. */
  deletion?: { question: string; toast: string };
}

interface LeadPicturesSettings<Key extends string> extends PictureListOwner {
  /** The lists, in the order in which damaged ones are repaired. */
  kinds: Record<Key, PictureKind>;
  /** The question that offers to repair damaged lists. Without it they count as unreadable. */
  repairQuestion?: string;
  /** Whether the user hears at once that a list can't be read. Otherwise only an upload to it tells so. */
  reportsUnreadable?: boolean;
}

/**
 * The lists of pictures and files that a screen keeps on its lead; `PictureListComponent` shows one of them.
 * Nothing is uploaded for a list that can't be read, since the file couldn't be added to it. Call `getImages`
 * in `loaded` of the screen's `LeadDetail`, so that the lists are also read again after each write.
 */
export class LeadPictures<Key extends string> {
  private readonly uploads = inject(Uploads);
  private readonly popovers = inject(PopoverService);
  private readonly dialogs = inject(Dialogs);
  private readonly toasts = inject(Toasts);
  private readonly loader = inject(Loader);
  private readonly unsent = inject(UnsentFiles);
  private readonly keys: Key[];
  private readonly lists = {} as Record<Key, LeadPictureList>;
  /** Lets one read start only after the one before has ended, with its question about damaged lists. */
  private readonly turns = new Turns();

  constructor(private readonly settings: LeadPicturesSettings<Key>) {
    this.keys = Object.keys(settings.kinds) as Key[];
    for (const key of this.keys) this.lists[key] = new LeadPictureList(this.kind(key).eventType, settings);
  }

  kind(key: Key): PictureKind {
    return this.settings.kinds[key];
  }

  entries(key: Key): readonly LeadImageEntry[] {
    return this.lists[key].entries();
  }

  state(key: Key) {
    return this.lists[key].state();
  }

  /** True until the first read of the list has ended, and after a read that failed. */
  isUnread(key: Key): boolean {
    return [undefined, 'failed'].includes(this.state(key));
  }

  /** Reads these lists, by default all, and then asks once whether to repair the damaged ones. */
  getImages(keys: readonly Key[] = this.keys): Promise<void> {
    return this.turns.take(async () => {
      const lists = keys.map((key) => this.lists[key]);
      await Promise.all(lists.map((list) => list.read()));
      for (const list of lists) {
        if (!this.settings.reportsUnreadable || list.state() !== 'unreadable') continue;
        list.entries.set([]);
        this.toasts.showToast(UNREADABLE);
      }
      await this.handleInvalidImageUploaded();
    });
  }

  uploadFiles(key: Key, files: readonly File[]): Promise<void> {
    const { takes, inUserFolder } = this.kind(key);
    return this.add(this.lists[key], files, { shrink: takes === 'pictures', inUserFolder });
  }

  async takePhoto(key: Key): Promise<void> {
    await this.add(this.lists[key], await this.uploads.takePhoto(), AS_PHOTO);
  }

  async openImage(key: Key, entry: LeadImageEntry, readOnly = false): Promise<void> {
    const list = this.lists[key];
    const entries = list.entries();
    await this.popovers.openImageViewer({
      imgData: entry,
      totalImgIndex: entries.length,
      selectedImgIndex: entries.indexOf(entry) + 1,
      eventType: this.kind(key).eventType,
      readOnly,
      remove: () => list.change({ removed: entry }),
    });
  }

  async confirmDelete(key: Key, entry: LeadImageEntry): Promise<void> {
    const { deletion } = this.kind(key);
    if (!deletion || !(await this.dialogs.ask(deletion.question))) return;
    if (await this.lists[key].postImage({ removed: entry })) this.toasts.showToast(deletion.toast);
  }

  private async add(
    list: LeadPictureList,
    files: readonly File[],
    how: Omit<UploadOptions, 'siteId' | 'again'>,
  ): Promise<void> {
    if (!files.length) return;
    const again = (unsent: readonly File[]) => this.add(list, unsent, how);
    if (!(await this.isSound(list))) return this.unsent.keep({ files, again });
    const siteId = list.name.SITE_ID;
    const arrived = await this.uploads.uploadFiles(files, { ...how, siteId, again });
    if (!arrived.length) return;
    const added = arrived.map((file: StoredFile) => list.entryOf(siteId, file));
    if (!(await this.unsent.during(list.postImage({ added }))))
      this.unsent.keep({ files: arrived.map(({ file }) => file), again });
  }

  private async isSound(list: LeadPictureList): Promise<boolean> {
    if (list.state() === 'sound') return true;
    this.loader.showLoader();
    await this.turns.take(async () => {
      await list.read();
      await this.handleInvalidImageUploaded();
    });
    this.loader.dismissLoader();
    if (list.state() === 'sound') return true;
    if (list.state() !== 'failed') this.toasts.showToast(UNREADABLE);
    return false;
  }

  private async handleInvalidImageUploaded(): Promise<void> {
    const { repairQuestion } = this.settings;
    const damaged = this.keys.map((key) => this.lists[key]).filter((list) => list.state() === 'damaged');
    if (!repairQuestion || !damaged.length) return;
    this.loader.dismissLoader();
    if (!(await this.dialogs.ask(repairQuestion))) return;
    for (const list of damaged) if (!(await list.fixImageUploadData())) return;
  }
}
