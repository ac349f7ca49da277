import { DestroyRef, inject, signal } from '@angular/core';
import type { CommentRecord } from '../../records/documents/comment';
import type { CommentFilter } from '../../records/documents/comments';
import { Lookup, type Retriable } from '../../requests/lookup';
import { ErrorPanel } from '../requests/error-panel';
import type { RequestOptions } from '../requests/older-request';
import { FileComments } from './file-comments';
import { commentQuery, type UploadedFileRow, uploadedFileRows } from './uploaded-file';

export interface FileListSettings extends Pick<RequestOptions, 'needs'> {
  /** Which files are listed. This is called for each load. */
  filter: () => CommentFilter;
  loader: 'Getting Documents..' | 'Getting Images..';
  /** The title of the alert for a failure. Without it, the alert speaks of images. */
  failure?: string;
  /** Which comments of the reply are listed. Without it, all are. */
  keeps?: (comment: CommentRecord) => boolean;
  /** An empty reply empties the list. Without this, the rows of the same filter stay. */
  heedsEmptyReply?: boolean;
}

/**
 * The recorded files of a screen, shown by `<app-uploaded-files>`. Only the latest load counts, and if it
 * fails the rows stay. Create it where `inject` works, and call `load`.
 */
export class FileList implements Retriable {
  private readonly comments = inject(FileComments);
  private readonly errorPanel = inject(ErrorPanel);
  private readonly screen = inject(DestroyRef);
  private readonly lookup = new Lookup<CommentRecord[]>();
  private readonly listed = signal<UploadedFileRow[]>([]);
  private lastQuery?: string;

  readonly rows = this.listed.asReadonly();
  readonly state = this.lookup.state;

  constructor(private readonly settings: FileListSettings) {}

  /** Reads the files. Never rejects: a failure shows an alert. */
  async load(): Promise<void> {
    if (this.screen.destroyed) return;
    const { loader, needs, keeps = () => true, heedsEmptyReply } = this.settings;
    const filter = this.settings.filter();
    const query = JSON.stringify(commentQuery(filter));
    if (query !== this.lastQuery) this.listed.set([]);
    this.lastQuery = query;

    const found = await this.lookup.load(
      () => this.comments.find(filter, { loader, needs }),
      (failure) => this.errorPanel.show(failure, this.settings.failure ?? 'Images fetching failed !'),
    );
    if (found && (found.length || heedsEmptyReply)) this.listed.set(uploadedFileRows(found.filter(keeps)));
  }

  retry(): Promise<void> {
    return this.load();
  }
}
