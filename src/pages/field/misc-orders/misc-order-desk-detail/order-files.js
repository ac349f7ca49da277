import { MISC_EVIDENCE } from '@services/records/misc-orders/misc-order';
export const REFERENCE_IMAGES = { COMMENT_TITLE: 'IMAGE_UPLOAD', PAGE_TITLE: 'Reference Images' };
export const SITE_CONDITION = 'SITE_VISIT_SITE_CONDITION';
/** The zip holds the evidence of all the site's orders, not only of the open one. */
export const ARCHIVE_SOURCES = [
    { pictures: SITE_CONDITION },
    { documents: MISC_EVIDENCE },
    { documents: REFERENCE_IMAGES },
    ...['MAIN_DESIGN_KIT_FILE', 'RORI_DRAWING', '3D_RENDERING', 'OTHER_DOCUMENTS'].map((COMMENT_BODY) => ({
        documents: { COMMENT_TITLE: 'DC_DOCUMENTS', COMMENT_BODY },
    })),
];
