import {
  afterRenderEffect,
  Component,
  computed,
  type ElementRef,
  input,
  model,
  output,
  viewChildren,
} from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import type { CommentRow } from '@services/admin/queries/site-comments';
import type { SiteRecord } from '@services/admin/sites/site-record';
import type { Stage } from '@services/records/leads/lead';
import { stageName } from '@services/records/leads/stage-names';
import type { Lookup } from '@services/requests/lookup';
import { textOf } from '@services/values/held';
import { PageHeaderComponent } from '../../ui/page-header/page-header.component';
import { EmptyStateComponent } from '../../ui/state/empty-state.component';
import { LoadFailedComponent } from '../../ui/state/load-failed.component';
import { TooLateComponent } from '../../ui/state/too-late.component';

/** A whole screen: a site's comments, and the field for a new one. Its content goes above that field. */
@Component({
  selector: 'app-comment-thread',
  imports: [EmptyStateComponent, IonContent, LoadFailedComponent, PageHeaderComponent, TooLateComponent],
  templateUrl: './comment-thread.component.html',
  styleUrl: './comment-thread.component.css',
})
export class CommentThreadComponent {
  readonly heading = input.required<string>();
  /** The name of the field for a new comment. */
  readonly label = input.required<string>();
  readonly site = input.required<SiteRecord>();
  readonly thread = input.required<Lookup<CommentRow[]>>();
  /** The stages that a comment shows as a badge. */
  readonly badged = input.required<readonly Stage[]>();
  readonly disabled = input(false);
  /** Why the user can't write here. The text stands in place of the field. */
  readonly barred = input<string>();
  readonly comment = model.required<string>();
  readonly send = output();
  readonly retry = output();

  private readonly blocks = viewChildren<ElementRef<HTMLElement>>('block');

  protected readonly customer = computed(() => textOf(this.site().CUSTOMER_NAME));
  protected readonly rows = computed(
    () =>
      this.thread()
        .shown()
        ?.filter(({ BODY }) => BODY !== 'Image Uploaded') ?? [],
  );

  constructor() {
    afterRenderEffect(() => this.blocks().at(-1)?.nativeElement.scrollIntoView({ block: 'nearest' }));
  }

  protected badgeOf({ STAGE }: CommentRow): string {
    const stage = this.badged().find((one) => one === STAGE);
    return stage ? stageName(stage) : '';
  }
}
