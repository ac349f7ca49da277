import { DestroyRef, inject, signal } from '@angular/core';
import type { CommentRecord } from '../../records/documents/comment';
import type { CommentFilter } from '../../records/documents/comments';
import { Lookup, type Retriable } from '../../requests/lookup';
import { ErrorPanel } from '../requests/error-panel';
import type { RequestOptions } from '../requests/older-request';
import { FileComments } from './file-comments';
import { commentQuery, type UploadedFileRow, uploadedFileRows } from './uploaded-file';

export interface FileListSettings extends Pick<RequestOptions, 'needs'> {
  /** Asked at each load. */
  filter: () => CommentFilter;
  loader: 'Getting Documents..' | 'Getting Images..';
  /** The title of a failure's alert, if not that of images. */
  failure?: string;
  /** Narrows the reply. */
  keeps?: (comment: CommentRecord) => boolean;
  /** Without it, a reply without rows leaves those of the same filter in place. */
  heedsEmptyReply?: boolean;
}

/**
 * The recorded files that a screen lists, shown by `<app-uploaded-files>`. Only the latest load counts, and the rows
 * outlast one that fails. Make it where `inject` works, and `load` it.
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

  /** Never rejects: a failure is told. */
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
