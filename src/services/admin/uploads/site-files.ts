import { inject } from '@angular/core';
import { UnsentFiles } from '../../files/unsent-files';
import { followWrites } from '../../writes/follow';
import type { FileComment } from './file-comment';
import { FileComments, type Recording } from './file-comments';
import { FileList, type FileListSettings } from './file-list';
import { FileSender, type SentFile } from './file-sender';
import type { PickedFile, UploadSettings } from './upload-settings';

interface SiteFilesSettings extends UploadSettings, FileListSettings, Omit<Recording, 'loader'> {
  /** Asked when files are picked: a tab or type that is chosen while they are on their way doesn't change it. */
  comment: () => FileComment;
  /** Follows each accepted comment, before the list is loaded again. It must not reject. */
  recorded?: () => unknown;
}

/** The files of a screen that records each one as soon as it is stored. Make it where `inject` works. */
export class SiteFiles {
  private readonly comments = inject(FileComments);
  private readonly unsent = inject(UnsentFiles);
  private readonly sender: FileSender;

  readonly list: FileList;

  constructor(private readonly settings: SiteFilesSettings) {
    this.sender = new FileSender(settings);
    this.list = new FileList(settings);
    followWrites(
      () => settings.filter().BLOCK_ID,
      () => this.list.load(),
    );
  }

  /** They go side by side, and one that fails stops no other. */
  async add(files: readonly PickedFile[]): Promise<void> {
    const comment = this.settings.comment();
    await this.unsent.during(Promise.all(files.map((file) => this.file(file, comment))));
  }

  /** What has been told as failed stays to be tried again, from where it stopped. */
  private async file(picked: PickedFile, comment: FileComment, stored?: SentFile): Promise<void> {
    const { needs, noPosition, recorded } = this.settings;
    const keep = (sent?: SentFile) =>
      this.unsent.keep({ files: [picked.file], again: () => this.file(picked, comment, sent) });
    const sent = stored ?? (await this.sender.send(picked));
    if (!sent) return;
    if (sent === 'failed') return keep();
    try {
      await this.comments.record(sent.link, comment, { needs, noPosition, loader: sent.way.commentLoader });
    } catch {
      return keep(sent);
    }
    this.sender.tellSuccess(sent);
    await recorded?.();
  }
}
