import { inject } from '@angular/core';
import type { PhotoOptions } from '../../files/file.service';
import { AdminUser } from '../../session/admin-user';
import type { SiteRecord } from '../sites/site-record';
import { siteFileComment } from './file-comment';
import { SiteFiles } from './site-files';
import { NAMED_DOCUMENT, PHOTO, type UploadWay, type UploadWays } from './upload-settings';

const AS_IMAGE = { loader: 'Uploading Image...', logApi: 'IMAGE_UPLOAD' } as const;

export const IMAGE_PHOTO: UploadWay = { ...PHOTO, ...AS_IMAGE };
export const IMAGE_FILE: UploadWay = { ...NAMED_DOCUMENT, ...AS_IMAGE };
export const IMAGE_CAMERA: PhotoOptions = { quality: 100, size: 600, format: 'PNG' };

interface PictureSet {
  site: () => SiteRecord;
  /** The name of the set whose pictures are listed. */
  title: () => string;
  /** The name of the set to which new pictures are added, if it is another one. */
  filesUnder?: string;
  ways: UploadWays;
}

/** One set of a site's pictures, filed under the user's `USERID`. Call it where `inject` works. */
export function sitePictures({ site, title, filesUnder, ways }: PictureSet): SiteFiles {
  const user = inject(AdminUser);
  return new SiteFiles({
    ways,
    operation: 'uploadImg5',
    needs: 'OK and SUCCESS',
    noPosition: 'null',
    comment: () =>
      siteFileComment(site(), {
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
