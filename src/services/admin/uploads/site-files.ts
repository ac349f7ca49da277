import { inject } from '@angular/core';
import { followWrites } from '../../navigation/follow-writes';
import { UnsentFiles } from '../../views/unsent-files';
import type { FileComment } from './file-comment';
import { FileComments, type Recording } from './file-comments';
import { FileList, type FileListSettings } from './file-list';
import { FileSender, type SentFile } from './file-sender';
import { monthFolder } from './upload-rules';
import type { PickedFile, UploadSettings } from './upload-settings';

interface SiteFilesSettings
  extends Omit<UploadSettings, 'folder'>, FileListSettings, Omit<Recording, 'loader'> {
  /** The comment for the files picked now. A tab or type chosen during their upload doesn't change it. */
  comment: () => FileComment;
}

/** The files of a screen that records each one as soon as it is uploaded. Create it where `inject` works. */
export class SiteFiles {
  private readonly comments = inject(FileComments);
  private readonly unsent = inject(UnsentFiles);
  private readonly sender: FileSender;

  readonly list: FileList;

  constructor(private readonly settings: SiteFilesSettings) {
    this.sender = new FileSender({ ...settings, folder: () => monthFolder(settings.comment().BLOCK_ID) });
    this.list = new FileList(settings);
    followWrites(
      () => settings.filter().BLOCK_ID,
      () => this.list.load(),
    );
  }

  /** Uploads and records the files. If one fails, the others go on. */
  async add(files: readonly PickedFile[]): Promise<void> {
    await this.unsent.during(this.store(files, this.settings.comment()));
  }

  /** Files that fail are kept. The user can try them again, and each goes on where it stopped. */
  private async store(files: readonly PickedFile[], comment: FileComment): Promise<void> {
    const failed: PickedFile[] = [];
    const sending = this.sender.send(files).map(async (outcome, index) => {
      const sent = await outcome;
      if (sent === 'failed' || (sent && !(await this.isRecorded(sent, comment)))) failed.push(files[index]!);
    });
    await Promise.all(sending);
    if (failed.length)
      this.unsent.keep({
        files: failed.map(({ file }) => file),
        again: (left) =>
          this.store(
            failed.filter(({ file }) => left.includes(file)),
            comment,
          ),
      });
  }

  private async isRecorded(sent: SentFile, comment: FileComment): Promise<boolean> {
    const { needs, noPosition, whenStored } = this.settings;
    const loader = sent.way.commentLoader;
    try {
      await this.comments.record(sent.link, comment, { needs, noPosition, whenStored, loader });
    } catch {
      return false;
    }
    this.sender.tellSuccess(sent);
    return true;
  }
}
