import { inject } from '@angular/core';
import { UnsentFiles } from '../../files/unsent-files';
import { lateFilingTeller, onLateFiling } from '../sites/site-changes';
import { FileComments } from './file-comments';
import { FileList } from './file-list';
import { FileSender } from './file-sender';
/** The files of a screen that records each one as soon as it is stored. Make it where `inject` works. */
export class SiteFiles {
    settings;
    comments = inject(FileComments);
    unsent = inject(UnsentFiles);
    tellIfLate = lateFilingTeller();
    sender;
    list;
    constructor(settings) {
        this.settings = settings;
        this.sender = new FileSender(settings);
        this.list = new FileList(settings);
        onLateFiling(() => settings.filter().BLOCK_ID, () => this.list.load());
    }
    /** They go side by side, and one that fails stops no other. */
    async add(files) {
        const comment = this.settings.comment();
        await Promise.all(files.map((file) => this.file(file, comment)));
    }
    /** What has been told as failed stays to be tried again, from where it stopped. */
    async file(picked, comment, stored) {
        const { needs, noPosition, recorded } = this.settings;
        const keep = (sent) => this.unsent.keep({ files: [picked.file], again: () => this.file(picked, comment, sent) });
        const sent = stored ?? (await this.sender.send(picked));
        if (!sent)
            return;
        if (sent === 'failed')
            return keep();
        try {
            await this.comments.record(sent.link, comment, { needs, noPosition, loader: sent.way.commentLoader });
        }
        catch {
            return keep(sent);
        }
        this.sender.tellSuccess(sent);
        this.tellIfLate(comment.BLOCK_ID);
        await recorded?.();
        await this.list.load();
    }
}
