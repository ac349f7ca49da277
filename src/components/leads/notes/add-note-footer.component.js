import { __esDecorate, __runInitializers } from "tslib";
import { afterRenderEffect, Component, inject, input, signal, viewChild } from '@angular/core';
import { AppEvents } from '@services/events/app-events';
import { Loader } from '@services/feedback/loader';
import { submitter } from '@services/feedback/submitter';
import { FileOutput } from '@services/files/file-output';
import { Comments } from '@services/records/documents/comments';
import { IconButtonComponent } from '../../ui/icon/icon-button.component';
import { NOTES_PAGE } from './discussion-notes';
import { MessageDraft } from './message-draft';
import { MessageInputComponent } from './message-input.component';
/** Writes a discussion note, and downloads all of them. It stands after the screen's `ion-content`. */
let AddNoteFooterComponent = (() => {
    let _classDecorators = [Component({
            selector: 'add-note-footer',
            imports: [IconButtonComponent, MessageInputComponent],
            templateUrl: './add-note-footer.component.html',
            styleUrl: './add-note-footer.component.css',
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var AddNoteFooterComponent = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            AddNoteFooterComponent = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        leadInfo = input.required();
        /** The printable notes of the list above. */
        notesHtml = input.required();
        comments = inject(Comments);
        output = inject(FileOutput);
        loader = inject(Loader);
        events = inject(AppEvents);
        submit = submitter();
        messageInput = viewChild(MessageInputComponent);
        showInputFooter = signal(false);
        draft = new MessageDraft();
        constructor() {
            afterRenderEffect(() => this.messageInput()?.focus());
        }
        addComment() {
            const message = this.draft.message();
            const note = { title: 'TEST', body: message.text.trim(), page: NOTES_PAGE, links: message.links };
            void this.submit({
                checks: [[note.body !== '', 'Please Enter Your Note.']],
                send: () => this.comments.add(this.comments.newComment(this.leadInfo(), note)),
                toast: 'Notes Added Successfully',
                done: () => {
                    this.draft.clear(message);
                    if (!this.draft.text() && !this.draft.links().length)
                        this.showInputFooter.set(false);
                    this.events.publish('notesAdded');
                },
            });
        }
        makePDF() {
            this.loader.showLoader();
            void this.output.htmlStringToPdf(this.notesHtml(), `${this.leadInfo().SITE_ID}_Discussion_Notes`);
        }
    };
    return AddNoteFooterComponent = _classThis;
})();
export { AddNoteFooterComponent };
