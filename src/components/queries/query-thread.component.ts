import {
  afterRenderEffect,
  Component,
  type ElementRef,
  inject,
  input,
  type OnInit,
  output,
  viewChildren,
} from '@angular/core';
import { Loader } from '@services/feedback/loader';
import { followWrites } from '@services/navigation/follow-writes';
import type { CommentRecord } from '@services/records/documents/comment';
import { Queries } from '@services/records/queries/queries';
import { Lookup } from '@services/requests/lookup';
import { formatDate } from '@services/values/dates';
import { DocumentTileComponent } from '../documents/document-tile.component';
import type { OpenedPicture } from '../documents/viewer/viewed-picture';
import { EmptyStateComponent } from '../ui/state/empty-state.component';
import { LoadFailedComponent } from '../ui/state/load-failed.component';

/** A lead's queries as a chat. It loads them when it is created; its host marks them read. */
@Component({
  selector: 'app-query-thread',
  imports: [DocumentTileComponent, EmptyStateComponent, LoadFailedComponent],
  templateUrl: './query-thread.component.html',
  styleUrl: './query-thread.component.css',
  host: { class: 'stack' },
})
export class QueryThreadComponent implements OnInit {
  readonly siteId = input.required<string>();
  /** Whether a query that is addressed to this designation stands on the viewer's own side. */
  readonly isSent = input.required<(addressee: string | undefined) => boolean>();
  readonly pictureOpened = output<OpenedPicture>();
  /** The thread offers "Try again" by itself; this is for a host that also tells the reason. */
  readonly loadFailed = output<unknown>();

  private readonly queries = inject(Queries);
  private readonly loader = inject(Loader);
  private readonly bubbles = viewChildren<ElementRef<HTMLElement>>('bubble');

  protected readonly queryList = new Lookup<CommentRecord[]>();
  protected readonly formatDate = formatDate;

  constructor() {
    followWrites(this.siteId, () => this.queryList.retry());
    afterRenderEffect(() => this.bubbles().at(-1)?.nativeElement.scrollIntoView({ block: 'nearest' }));
  }

  ngOnInit(): void {
    const loading = this.queryList.load(
      () => this.queries.getQueryList(this.siteId()),
      (failure) => this.loadFailed.emit(failure),
    );
    void this.loader.during(loading);
  }
}
