import { inject } from '@angular/core';
import { AdminUser } from '../../session/admin-user';
import { siteFileComment } from './file-comment';
import { SiteFiles } from './site-files';
import { monthFolder } from './upload-rules';
import { NAMED_DOCUMENT, PHOTO } from './upload-settings';
const AS_IMAGE = { loader: 'Uploading Image...', logApi: 'IMAGE_UPLOAD' };
export const IMAGE_PHOTO = { ...PHOTO, ...AS_IMAGE };
export const IMAGE_FILE = { ...NAMED_DOCUMENT, ...AS_IMAGE };
export const IMAGE_CAMERA = { quality: 100, size: 600, format: 'PNG' };
/** One of a site's sets of pictures, as the stored `USERID` has filed it. Call it where `inject` works. */
export function sitePictures({ site, title, filesUnder, ways }) {
    const user = inject(AdminUser);
    return new SiteFiles({
        ways,
        operation: 'uploadImg5',
        folder: () => monthFolder(site().SITE_ID),
        needs: 'OK and SUCCESS',
        noPosition: 'null',
        comment: () => siteFileComment(site(), {
            title: 'IMAGE_UPLOAD',
            body: 'Image Uploaded',
            type: 'LEAD_CAPTURE',
            page: filesUnder ?? title(),
            by: user.USERID(),
            tags: [],
            keys: {},
        }),
        loader: 'Getting Images..',
        filter: () => ({
            COMMNENTED_BY: user.USERID(),
            BLOCK_ID: site().SITE_ID,
            COMMENT_TITLE: 'IMAGE_UPLOAD',
            PAGE_TITLE: title(),
        }),
    });
}
