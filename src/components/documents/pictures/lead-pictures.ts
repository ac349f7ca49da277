import { inject } from '@angular/core';
import { AppEvents, onAppEvent } from '@services/events/app-events';
import { Dialogs } from '@services/feedback/dialogs';
import { Loader } from '@services/feedback/loader';
import { Toasts } from '@services/feedback/toasts';
import { AS_PHOTO, type UploadOptions, Uploads } from '@services/files/uploads';
import { PopoverService } from '@services/navigation/popover.service';
import { UnsentFiles } from '@services/files/unsent-files';
import { Turns } from '@services/values/turns';
import type { LeadImageEntry } from '@services/records/leads/lead';
import { LeadPictureList, type PictureListOwner } from './lead-picture-list';

const UNREADABLE = 'Invalid images uploaded.Please contact zivav team!';

export interface PictureKind {
  eventType: string;
  /** Pictures are shrunk; documents, which may be pictures too, go as they are. */
  takes: 'pictures' | 'documents';
  /** Chosen files are stored where photos always are. */
  inUserFolder?: boolean;
  /** Gives the tiles a close mark. Without it, only the viewer deletes. */
  deletion?: { question: string; toast: string };
}

export interface LeadPicturesSettings<Key extends string> extends PictureListOwner {
  /** In the order in which they are read and repaired. */
  kinds: Record<Key, PictureKind>;
  /** Offers to repair damaged lists. Without it they count as unreadable. */
  repairQuestion?: string;
  /** Says so when a list is loaded that is beyond repair; otherwise only an upload to it does. */
  reportsUnreadable?: boolean;
}

/**
 * The lists of pictures and files that a screen keeps on its lead; `PictureListComponent` shows one of them.
 * A list is always written whole, so it is written only when its last read was sound.
 */
export class LeadPictures<Key extends string> {
  private readonly uploads = inject(Uploads);
  private readonly popovers = inject(PopoverService);
  private readonly dialogs = inject(Dialogs);
  private readonly toasts = inject(Toasts);
  private readonly loader = inject(Loader);
  private readonly unsent = inject(UnsentFiles);
  private readonly events = inject(AppEvents);
  private readonly keys: Key[];
  private readonly lists = {} as Record<Key, LeadPictureList>;
  /** One thing at a time: a read that answered during an upload would drop the files that had arrived. */
  private readonly turns = new Turns();

  constructor(private readonly settings: LeadPicturesSettings<Key>) {
    this.keys = Object.keys(settings.kinds) as Key[];
    for (const key of this.keys) this.lists[key] = new LeadPictureList(this.kind(key).eventType, settings);
    onAppEvent('pictureSentLate', () => this.getImages());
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

  /** Reads the lists, all unless told which, and then asks once about those that are damaged. */
  getImages(keys: readonly Key[] = this.keys): Promise<void> {
    return this.turns.take(async () => {
      for (const list of keys.map((key) => this.lists[key])) {
        await list.read();
        if (this.settings.reportsUnreadable && list.state() === 'unreadable') {
          list.entries.set([]);
          this.toasts.showToast(UNREADABLE);
        }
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

  /** A deletion in the viewer has this list read again, and those after it. */
  async openImage(key: Key, entry: LeadImageEntry, readOnly = false): Promise<void> {
    const list = this.lists[key];
    const { USER_ID, AGENT_CODE, SITE_ID, IMAGE_EVENT_TYPE } = list.name;
    const entries = list.entries();
    const { from } = await this.popovers.openImageViewer({
      userId: USER_ID,
      dealerCode: AGENT_CODE,
      siteId: SITE_ID,
      imgData: entry,
      imgArray: entries,
      totalImgIndex: entries.length,
      selectedImgIndex: entries.indexOf(entry) + 1,
      eventType: IMAGE_EVENT_TYPE,
      readOnly,
      remove: () => this.turns.take(() => list.write(list.without(entry))),
    });
    if (from !== 'backdrop') await this.getImages(this.keys.slice(this.keys.indexOf(key)));
  }

  async confirmDelete(key: Key, entry: LeadImageEntry): Promise<void> {
    const list = this.lists[key];
    const { deletion } = this.kind(key);
    if (!deletion || !(await this.dialogs.ask(deletion.question))) return;
    await this.change(list, async () => {
      if (await list.postImage(list.without(entry))) this.toasts.showToast(deletion.toast);
    });
  }

  private async add(
    list: LeadPictureList,
    files: readonly File[],
    how: Omit<UploadOptions, 'siteId' | 'again'>,
    isLate = false,
  ): Promise<void> {
    if (!files.length) return;
    const siteId = list.name.SITE_ID;
    const again = async (unsent: readonly File[]) => {
      await this.add(list, unsent, how, true);
      this.events.publish('pictureSentLate');
    };
    let unrecorded = files;
    const adding = this.change(
      list,
      async () => {
        const arrived = await this.uploads.uploadFiles(files, { ...how, siteId, again });
        const added = arrived.map((file) => list.entryOf(siteId, file));
        const isRecorded = !added.length || (await list.postImage([...list.entries(), ...added]));
        unrecorded = isRecorded ? [] : arrived.map(({ file }) => file);
      },
      isLate,
    );
    await this.unsent.during(adding);
    if (unrecorded.length) this.unsent.keep({ files: unrecorded, again: () => again(unrecorded) });
  }

  /** By the time of a late change, another screen can have written the list, so it is read anew. */
  private change(list: LeadPictureList, write: () => Promise<void>, isLate = false): Promise<void> {
    this.loader.showLoader();
    return this.turns.take(async () => {
      if (isLate || list.state() !== 'sound') {
        await list.read();
        await this.handleInvalidImageUploaded();
      }
      this.loader.dismissLoader();
      if (list.state() === 'sound') await write();
      else if (list.state() !== 'failed') this.toasts.showToast(UNREADABLE);
    });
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
