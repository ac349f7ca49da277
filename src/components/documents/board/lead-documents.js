import { computed, inject, signal } from '@angular/core';
import { DevicePosition } from '@services/device/device-position';
import { Dialogs } from '@services/feedback/dialogs';
import { submitter } from '@services/feedback/submitter';
import { Toasts } from '@services/feedback/toasts';
import { fileKind } from '@services/files/file-names';
import { UploadLog } from '@services/files/upload-log';
import { AS_PHOTO, Uploads } from '@services/files/uploads';
import { Lookup } from '@services/requests/lookup';
import { UserService } from '@services/session/user.service';
import { distinctStamp } from '@services/values/dates';
import { Comments } from '@services/records/documents/comments';
import { hasNewerKit, isWebLink, timeOf, } from '@services/records/documents/document-comment';
const TITLE = 'DC_DOCUMENTS';
const ADDED = 'Document Added Successfully.';
const KIT_ONLY = "You can upload .kit file only in 'MAIN DESIGN KIT FILE' segment.";
/** Follows the stamp of a photo or a drive link, where a chosen file has its place in the batch. */
const SINGLE = 10;
/** One group of a lead's documents, with the ways to add and delete them. Create it in the screen's class. */
export class LeadDocuments {
    settings;
    comments = inject(Comments);
    uploads = inject(Uploads);
    log = inject(UploadLog);
    dialogs = inject(Dialogs);
    toasts = inject(Toasts);
    user = inject(UserService);
    position = inject(DevicePosition);
    submit = submitter();
    /** From a kit check until the next load. */
    isOldestFirst = signal(false);
    lookup = new Lookup();
    documentsList = computed(() => {
        const list = this.lookup.value() ?? [];
        return this.isOldestFirst()
            ? list.toSorted((one, other) => timeOf(one).localeCompare(timeOf(other)))
            : list;
    });
    othersDocType = signal('ISM Copy');
    constructor(settings) {
        this.settings = settings;
    }
    get flagName() {
        return this.settings.group?.() ?? 'OTHER_DOCUMENTS';
    }
    /** For a user who has just come to the group. */
    enter() {
        if (this.flagName === 'OTHER_DOCUMENTS' && this.user.DESIGNATION() === 'RM')
            this.othersDocType.set('Site Photos');
        return this.getImgList();
    }
    async getImgList() {
        const { siteId, shelf } = this.settings;
        const filter = {
            BLOCK_ID: siteId(),
            ...(shelf?.().filter ?? { COMMENT_TITLE: TITLE, COMMENT_BODY: this.flagName }),
        };
        this.isOldestFirst.set(false);
        await this.lookup.load(this.settings.read ?? (() => this.comments.findComments(filter)), (failure) => this.toasts.showFailure(failure));
    }
    async uploadFiles(chosen) {
        const files = chosen.filter(({ name }) => this.flagName !== 'MAIN_DESIGN_KIT_FILE' || /\.(kit|KIT)$/.test(name));
        await this.store(files);
        if (files.length < chosen.length)
            await this.dialogs.failureAlert(KIT_ONLY);
    }
    async takePhoto() {
        if (this.flagName === 'MAIN_DESIGN_KIT_FILE')
            return this.dialogs.failureAlert(KIT_ONLY);
        // The camera takes a moment to hand over its photo, in which the tab can change.
        const postImage = this.filer();
        await this.store(await this.uploads.takePhoto(), SINGLE, postImage);
    }
    async presentLinkInputAlert() {
        const postImage = this.filer();
        const [forLink, forName] = this.settings.linkPlaceholders ?? [
            'drivelink',
            'Please enter a name to show for link',
        ];
        await this.dialogs.prompt({
            message: 'Please input valid drive link for bulk files',
            inputs: [
                { name: 'driveLink', label: 'Drive link', placeholder: forLink },
                { name: 'folderName', label: 'Name', placeholder: forName },
            ],
            submit: 'Submit',
            attempt: ({ driveLink: link = '', folderName: name = '' }) => this.submit({
                checks: [
                    [isWebLink(link), 'Please upload a valid drive link!'],
                    [!!name.trim(), 'Please Enter a valid name!'],
                ],
                send: () => postImage({ suffix: SINGLE, drive: { link, name } }),
                // The dialog needn't wait for the list.
                done: () => void this.showAdded(),
            }),
        });
    }
    async confirmAlert(document) {
        await this.submit({
            confirm: 'Are you sure you want to delete the image?',
            send: () => this.comments.deleteDocument(this.settings.siteId(), document),
            toast: 'Document Deleted Successfully.',
            done: () => this.getImgList(),
        });
    }
    /** Whether to download the link: of a kit file that is not the newest, the user is asked. */
    checkforOLDFiles(document, link) {
        if (fileKind(link) !== 'kit')
            return true;
        this.isOldestFirst.set(true);
        if (!hasNewerKit(document, this.documentsList()))
            return true;
        return this.dialogs.ask('You are downloading the old kit file. Do you want to do that?', 'Alert !!');
    }
    async store(files, suffix, postImage = this.filer()) {
        const { siteId, fileLoc, logsUploads } = this.settings;
        const recorded = await this.uploads.uploadFiles(files, {
            ...AS_PHOTO,
            siteId: siteId(),
            fileLoc,
            again: (unsent) => this.store(unsent, suffix, postImage),
            stored: (file) => {
                if (logsUploads)
                    this.log.vazuzIruzoz(file);
                return postImage({ suffix: suffix ?? file.position, file: file.assetUrl });
            },
        });
        if (recorded.length)
            await this.showAdded();
    }
    showAdded() {
        this.toasts.showToast(this.settings.addedToast ?? ADDED);
        return this.getImgList();
    }
    /** Fixes lead, group and type now: the user may have moved on by the time an upload answers. */
    filer() {
        const { commentedBy, uploadedBy, status, fields } = this.settings;
        const lead = this.settings.lead();
        if (!lead)
            return () => Promise.reject(new Error('The lead is not loaded'));
        const shelf = this.settings.shelf?.();
        const group = this.flagName;
        const isOther = group === 'OTHER_DOCUMENTS';
        const keys = [
            { ID: uploadedBy?.() ?? lead.OWNER ?? '', TYPE: 'UPLOADED_BY' },
            { ID: status ?? (isOther ? this.othersDocType() : 'PENDING'), TYPE: 'STATUS' },
            ...(isOther ? [{ ID: 'OTHER', TYPE: 'DOCUMENT_TYPE_OTHER' }] : []),
        ];
        return ({ suffix, file, drive }) => {
            const stamp = `${distinctStamp()}${suffix}`;
            if (shelf && file)
                return this.comments.add(shelf.commentOf(lead, { link: file, stamp }));
            const document = this.comments.newComment(lead, {
                title: TITLE,
                body: group,
                page: drive?.name ?? 'DesigndetailviewPage',
                links: file ? [file] : [],
                keys,
                by: commentedBy?.(),
                tags: [`#${group}`],
                more: {
                    COMMENTED_BY_USER: undefined,
                    COMMNENTED_BY_DESIGNATION: this.user.DESIGNATION(),
                    CREATE_TIMESTAMP: stamp,
                    UPDATE_TIMESTAMP: stamp,
                    LOCATION: `${this.position.currentLatitude}${this.position.currentLongitude}`,
                    WEB_URL: drive?.link ?? '',
                    ...fields?.(lead),
                },
            });
            return this.comments.add(document);
        };
    }
}
