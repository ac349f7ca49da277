import { inject } from '@angular/core';
import { Dialogs } from '../../feedback/dialogs';
import { Loader } from '../../feedback/loader';
import { Toasts } from '../../feedback/toasts';
import { LoginApiProvider } from '../../requests/older/login-api.provider';
import { RequestFailure } from '../../requests/send';
import { AdminUser } from '../../session/admin-user';
import { distinctStamp } from '../../values/dates';
import { Turns } from '../../values/turns';
import { ErrorPanel } from '../requests/error-panel';
import { olderRequest } from '../requests/older-request';
import { ATTEMPTS, GIVING_UP, LARGE_FILE, linkOf, mayBeRetried, namesOf, retryQuestion, sizeWarning, uploadLogRecord, } from './upload-rules';
import { DOCUMENT_WAYS } from './upload-settings';
/**
 * Takes one screen's files to the store: the warning for a large one, up to three attempts, and a log of each.
 * It records nothing. Screens use it through `SiteFiles` or `EvidenceSlots`.
 */
export class FileSender {
    settings;
    api = inject(LoginApiProvider);
    request = olderRequest();
    user = inject(AdminUser);
    loader = inject(Loader);
    dialogs = inject(Dialogs);
    errorPanel = inject(ErrorPanel);
    toasts = inject(Toasts);
    /** Of two equal dialogs that open together only one would show, and the other file would be dropped unasked. */
    questions = new Turns();
    underWay = new Map();
    constructor(settings) {
        this.settings = settings;
    }
    /** Never rejects. Gives nothing for a file that was called off; of one that "failed" the person knows by then. */
    async send({ file, source }) {
        const way = (this.settings.ways ?? DOCUMENT_WAYS)[source];
        const names = namesOf(file.name, source);
        const place = `${names.storedName}_${distinctStamp()}`;
        const parcel = { ...names, place, file, way, folder: this.settings.folder(source) };
        const facts = { storedName: parcel.storedName, unnamed: way.unnamed, bytes: file.size };
        if (file.size > LARGE_FILE && !(await this.ask(sizeWarning(facts))))
            return undefined;
        for (const [index, timeout] of ATTEMPTS.entries()) {
            const reply = await this.attempt(parcel, timeout);
            const link = linkOf(reply);
            if (link)
                return { link, way };
            if (!mayBeRetried(reply))
                return this.tellFailure(way, reply);
            if (!(await this.ask(retryQuestion(facts, index + 1, timeout))))
                return 'failed';
        }
        await this.ask(GIVING_UP);
        return 'failed';
    }
    tellSuccess({ way }) {
        this.toasts.showToast(way.toast);
    }
    /** Brings back the loader of the attempts under way, which Back may have closed. */
    showLoader() {
        for (const [attempt, way] of this.underWay)
            void this.loader.during(attempt, way.loader);
    }
    async attempt(parcel, timeout) {
        const { way, storedName } = parcel;
        const start = Date.now();
        const attempt = this.user.whileSignedIn(this.upload(parcel, timeout));
        this.underWay.set(attempt, way);
        const reply = await this.loader.during(attempt, way.loader, timeout);
        this.underWay.delete(attempt);
        if (way.logApi) {
            const record = uploadLogRecord(way.logApi, storedName, reply, Date.now() - start);
            this.request(this.api.pushLog, record).catch(() => console.warn('An upload could not be logged'));
        }
        return reply;
    }
    upload({ file, fullName, place, folder }, timeout) {
        const { operation = 'uploadFile1' } = this.settings;
        return operation === 'uploadImg5'
            ? this.api.uploadImg5(undefined, file, file, place, folder, timeout)
            : this.api[operation](fullName, file, place, folder, timeout);
    }
    tellFailure(way, reply) {
        const failure = reply instanceof Error ? reply : new RequestFailure(200, 'Refused', reply);
        void this.errorPanel.show(failure, way.failureTitle);
        return 'failed';
    }
    ask(dialog) {
        return this.questions.take(() => this.dialogs.open(dialog));
    }
}
