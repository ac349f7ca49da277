import { __esDecorate, __runInitializers } from "tslib";
import { Component, computed, inject, input, signal } from '@angular/core';
import { CommentThreadComponent } from '@components/admin/queries/comment-thread.component';
import { SiteComments } from '@services/admin/queries/site-comments';
import { olderSubmitter } from '@services/admin/requests/older-submitter';
import { Lookup } from '@services/requests/lookup';
import { AdminUser } from '@services/session/admin-user';
/** The notes written on a site under the user's own author code. */
let DiscussionNotesPage = (() => {
    let _classDecorators = [Component({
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
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var DiscussionNotesPage = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            DiscussionNotesPage = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        param1 = input.required();
        /** The caller's name; nothing depends on it. */
        param2 = input();
        USERID = inject(AdminUser).USERID;
        comments = inject(SiteComments);
        submit = olderSubmitter();
        /** Somebody who acts for several dealers writes under the code of the site's owner. */
        author = computed(() => this.USERID().includes(',') ? (this.param1().OWNER ?? '') : this.USERID());
        // prettier-ignore
        badged = [
            'LEAD_CREATION', 'SITE_VISIT', 'DESIGN', 'BOOK_KITCHEN', 'ORDER_LOG', 'DISPATCH', 'INSTALLATION', 'SITE_CLOSURE',
        ];
        notes = new Lookup();
        comment = signal('');
        ngOnInit() {
            void this.getComments();
        }
        getComments() {
            return this.notes.load(() => this.comments.notes(this.param1(), this.author()));
        }
        pushComments() {
            const text = this.comment();
            return this.submit({
                errorTitle: 'Error',
                checks: [[text !== '', 'Discussion note can not be blank !']],
                send: () => this.comments.addNote(this.param1(), this.author(), text),
                done: () => {
                    // What was typed while a late reply was awaited stays.
                    if (this.comment() === text)
                        this.comment.set('');
                    return this.getComments();
                },
            });
        }
    };
    return DiscussionNotesPage = _classThis;
})();
export { DiscussionNotesPage };
