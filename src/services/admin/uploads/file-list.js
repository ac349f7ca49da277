import { DestroyRef, inject, signal } from '@angular/core';
import { Lookup } from '../../requests/lookup';
import { ErrorPanel } from '../requests/error-panel';
import { FileComments } from './file-comments';
import { commentQuery, uploadedFileRows } from './uploaded-file';
/**
 * The recorded files that a screen lists, shown by `<app-uploaded-files>`. Only the latest load counts, and the rows
 * outlast one that fails. Make it where `inject` works, and `load` it.
 */
export class FileList {
    settings;
    comments = inject(FileComments);
    errorPanel = inject(ErrorPanel);
    screen = inject(DestroyRef);
    lookup = new Lookup();
    listed = signal([]);
    lastQuery;
    rows = this.listed.asReadonly();
    state = this.lookup.state;
    constructor(settings) {
        this.settings = settings;
    }
    /** Never rejects: a failure is told. */
    async load() {
        if (this.screen.destroyed)
            return;
        const { loader, needs, keeps = () => true, heedsEmptyReply } = this.settings;
        const filter = this.settings.filter();
        const query = JSON.stringify(commentQuery(filter));
        if (query !== this.lastQuery)
            this.listed.set([]);
        this.lastQuery = query;
        const found = await this.lookup.load(() => this.comments.find(filter, { loader, needs }), (failure) => this.errorPanel.show(failure, this.settings.failure ?? 'Images fetching failed !'));
        if (found && (found.length || heedsEmptyReply))
            this.listed.set(uploadedFileRows(found.filter(keeps)));
    }
    retry() {
        return this.load();
    }
}
