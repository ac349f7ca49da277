import { __esDecorate, __runInitializers } from "tslib";
import { Component, computed, inject, input, signal } from '@angular/core';
import { onAppEvent } from '@services/events/app-events';
import { Loader } from '@services/feedback/loader';
import { Toasts } from '@services/feedback/toasts';
import { StoredLinks } from '@services/files/stored-links';
import { PopoverService } from '@services/navigation/popover.service';
import { Comments } from '@services/records/documents/comments';
import { UserService } from '@services/session/user.service';
import { formatDate } from '@services/values/dates';
import { DocumentTileComponent } from '../../documents/document-tile.component';
import { WebViewer } from '../../documents/viewer/web-viewer';
import { EmptyStateComponent } from '../../ui/state/empty-state.component';
import { LoadFailedComponent } from '../../ui/state/load-failed.component';
import { createNativeHTMLContentForPDF, NOTES_PAGE } from './discussion-notes';
/** A lead's discussion notes. They are loaded when it is created, and again when a note is added. */
let AddNoteContentComponent = (() => {
    let _classDecorators = [Component({
            selector: 'add-note-content',
            imports: [DocumentTileComponent, EmptyStateComponent, LoadFailedComponent],
            templateUrl: './add-note-content.component.html',
            styles: `
    :host {
      display: grid;
      grid-template-columns: minmax(0, 1fr);
      gap: var(--space-3);
    }

    h3 {
      max-width: 110ch;
      font-weight: 500;
      white-space: pre-wrap;
      overflow-wrap: anywhere;
    }

    .heading-row {
      font-size: var(--text-small);
    }
  `,
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var AddNoteContentComponent = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            AddNoteContentComponent = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        leadInfo = input.required();
        /** A desk reads the notes of every author, and looks at pictures in its own viewer. */
        onDesk = input(false);
        emptyText = input('No notes yet.');
        /** What the footer beside this list prints. */
        addNoteDiscussionHTMLString = computed(() => createNativeHTMLContentForPDF(this.leadInfo(), this.addNoteList()));
        comments = inject(Comments);
        links = inject(StoredLinks);
        popovers = inject(PopoverService);
        webViewer = inject(WebViewer);
        loader = inject(Loader);
        toasts = inject(Toasts);
        user = inject(UserService);
        loads = 0;
        addNoteList = signal([]);
        state = signal('loading');
        formatDate = formatDate;
        constructor() {
            onAppEvent('notesAdded', () => this.getCommentList());
        }
        ngOnInit() {
            void this.getCommentList();
        }
        async getCommentList() {
            const { AGENT_CODE, SITE_ID } = this.leadInfo();
            const filter = {
                ...(!this.onDesk() && { COMMNENTED_BY: AGENT_CODE }),
                BLOCK_ID: SITE_ID,
                PAGE_TITLE: NOTES_PAGE,
            };
            const load = ++this.loads;
            const notes = await this.loader
                .during(this.comments.findComments(filter))
                .catch((failure) => this.toasts.showFailure(failure));
            if (load !== this.loads)
                return;
            if (notes)
                this.addNoteList.set(notes);
            this.state.set(notes ? 'loaded' : 'failed');
        }
        async openImage(link, note, total, position) {
            if (this.onDesk())
                return this.webViewer.openImg(link, total, position);
            void this.popovers.openImageViewer({
                userId: this.user.USERNAME(),
                dealerCode: this.leadInfo().AGENT_CODE,
                siteId: this.leadInfo().SITE_ID,
                imgData: await this.links.keyedLink(link),
                imgArray: note,
                totalImgIndex: total,
                selectedImgIndex: position,
                eventType: 'ADD_NOTE',
            });
        }
    };
    return AddNoteContentComponent = _classThis;
})();
export { AddNoteContentComponent };
