import { computed, inject } from '@angular/core';
import { Toasts } from '@services/feedback/toasts';
import { AS_PHOTO, Uploads } from '@services/files/uploads';
import { onScreenEnter } from '@services/navigation/screen-hooks';
import { Comments } from '@services/records/documents/comments';
import { ApiEndpoints } from '@services/requests/api-endpoints';
import { HttpHelper } from '@services/requests/http-helper';
import { Lookup } from '@services/requests/lookup';
import { UserService } from '@services/session/user.service';
import { backEndDate, distinctStamp } from '@services/values/dates';
const DRAWING = { COMMENT_TITLE: 'DC_DOCUMENTS', COMMENT_BODY: 'RORI_DRAWING' };
/** The supervisor's pictures of the site check, each filed as a comment. They are the proof of the visit. */
export class RoriDrawings {
    leadId;
    comments = inject(Comments);
    uploads = inject(Uploads);
    http = inject(HttpHelper);
    toasts = inject(Toasts);
    user = inject(UserService);
    imageArray = new Lookup();
    /** The day of the last row, or empty. */
    ACTUAL_VISIT_DATE = computed(() => backEndDate(this.imageArray.value()?.at(-1)?.COMMENT_DETAILS.UPDATE_TIMESTAMP));
    constructor(leadId) {
        this.leadId = leadId;
        onScreenEnter(() => this.getImageComments());
    }
    async getImageComments() {
        const COMMNENTED_BY_DESIGNATION = this.user.isOneOf(['OLD_ZAZA_SUPERVISOR'])
            ? 'OLD_ZAZA_SUPERVISOR'
            : 'SUPERVISOR';
        await this.imageArray.load(() => this.comments.findComments({ BLOCK_ID: this.leadId(), ...DRAWING, COMMNENTED_BY_DESIGNATION }));
    }
    async takePhoto(lead) {
        await this.uploadFiles(lead, await this.uploads.takePhoto(), AS_PHOTO);
    }
    async uploadFiles(lead, files, how = { shrink: true }) {
        const stored = (file) => this.postImage(lead, file);
        const again = (unsent) => this.uploadFiles(lead, unsent, how);
        const recorded = await this.uploads.uploadFiles(files, { siteId: lead.SITE_ID, ...how, stored, again });
        if (!recorded.length)
            return;
        this.toasts.showToast('Document Added Successfully.');
        this.updatePush();
        await this.getImageComments();
    }
    postImage(lead, { assetUrl, position }) {
        const comment = this.comments.newComment(lead, {
            title: DRAWING.COMMENT_TITLE,
            body: DRAWING.COMMENT_BODY,
            page: 'DesigndetailviewPage',
            links: [assetUrl],
            tags: ['#RORI_DRAWING'],
            keys: [
                { ID: lead.OWNER ?? '', TYPE: 'UPLOADED_BY' },
                { ID: 'PENDING', TYPE: 'STATUS' },
            ],
            more: {
                // A comment is deleted by its stamp, which the pictures of a batch would share.
                CREATE_TIMESTAMP: `${distinctStamp()}${position}`,
                COMMNENTED_BY_DESIGNATION: this.user.DESIGNATION(),
                COMMENTED_BY_USER: undefined,
            },
        });
        return this.comments.add(comment);
    }
    updatePush() {
        this.http
            .getMethod(ApiEndpoints.updatePushNotification(this.leadId()))
            .catch((failure) => console.warn('No push was triggered', failure));
    }
}
