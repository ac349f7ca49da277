import { Component, computed, inject, input, type OnInit, signal } from '@angular/core';
import { CommentThreadComponent } from '@components/admin/queries/comment-thread.component';
import { type CommentRow, SiteComments } from '@services/admin/queries/site-comments';
import { olderSubmitter } from '@services/admin/requests/older-submitter';
import type { SiteRecord } from '@services/admin/sites/site-record';
import { followWrites } from '@services/navigation/follow-writes';
import { askBeforeLeaving } from '@services/navigation/leave-question';
import { Lookup } from '@services/requests/lookup';
import { AdminUser } from '@services/session/admin-user';

/** The discussion notes on a site that were written under the user's own code. */
@Component({
  selector: 'page-discussion-notes',
  imports: [CommentThreadComponent],
  template: `
    <app-comment-thread
      heading="Add Discussion Notes"
      label="Discussion note"
      [site]="param1()"
      [thread]="notes"
      [badged]="badged"
      [(comment)]="comment"
      (send)="pushComments()"
      (retry)="getComments()"
    />
  `,
})
export class DiscussionNotesPage implements OnInit {
  readonly param1 = input.required<SiteRecord>();
  /** The caller's name, which makes no difference here. */
  readonly param2 = input<string>();

  private readonly USERID = inject(AdminUser).USERID;
  private readonly comments = inject(SiteComments);
  private readonly submit = olderSubmitter();
  /** A user who acts for several dealers writes under the code of the site's owner. */
  private readonly author = computed(() =>
    this.USERID().includes(',') ? (this.param1().OWNER ?? '') : this.USERID(),
  );

  // prettier-ignore
  protected readonly badged = [
    'LEAD_CREATION', 'SITE_VISIT', 'DESIGN', 'BOOK_KITCHEN', 'ORDER_LOG', 'DISPATCH', 'INSTALLATION', 'SITE_CLOSURE',
  ] as const;
  protected readonly notes = new Lookup<CommentRow[]>();
  protected readonly comment = signal('');

  constructor() {
    askBeforeLeaving(() => !!this.comment().trim());
    followWrites(this.param1, () => this.getComments());
  }

  ngOnInit(): void {
    void this.getComments();
  }

  protected getComments(): Promise<unknown> {
    return this.notes.renew(() => this.comments.notes(this.param1(), this.author()));
  }

  protected pushComments(): Promise<boolean> {
    const text = this.comment();
    return this.submit({
      errorTitle: 'Error',
      checks: [[text !== '', 'Discussion note can not be blank !']],
      send: () => this.comments.addNote(this.param1(), this.author(), text),
      done: () => {
        // What the user has typed while waiting for the reply stays.
        if (this.comment() === text) this.comment.set('');
      },
    });
  }
}
