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

/** Shows a lead's queries as a chat. It loads them when it is created, and the host marks them as read. */
@Component({
  selector: 'app-query-thread',
  imports: [DocumentTileComponent, EmptyStateComponent, LoadFailedComponent],
  templateUrl: './query-thread.component.html',
  styleUrl: './query-thread.component.css',
  host: { class: 'stack' },
})
export class QueryThreadComponent implements OnInit {
  readonly siteId = input.required<string>();
  /** Whether a query to this designation was sent by the viewer's own side, and not received. */
  readonly isSent = input.required<(addressee: string | undefined) => boolean>();
  readonly pictureOpened = output<OpenedPicture>();
  /** Emits the reason of a failed load, for a host that tells it. The thread itself offers "Try again". */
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
