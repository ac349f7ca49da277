export const NAMED_DOCUMENT = {
    loader: 'Uploading documents...',
    logApi: 'DOCUMENT_UPLOAD',
    toast: 'Document uploaded successfully !',
    failureTitle: 'Document upload failed !',
};
const UNNAMED_DOCUMENT = { ...NAMED_DOCUMENT, unnamed: 'same document' };
export const PHOTO = {
    ...UNNAMED_DOCUMENT,
    toast: 'Image uploaded successfully !',
    failureTitle: 'Image upload failed !',
};
/** The ways of most screens: everything is a document, and only the camera's has no name. */
export const DOCUMENT_WAYS = {
    camera: UNNAMED_DOCUMENT,
    library: NAMED_DOCUMENT,
    chooser: NAMED_DOCUMENT,
};
export const UNLOGGED_CAMERA_WAYS = {
    ...DOCUMENT_WAYS,
    camera: { ...UNNAMED_DOCUMENT, logApi: undefined },
};
/** No text names the file, whatever its source. */
export const UNNAMED_WAYS = {
    camera: UNNAMED_DOCUMENT,
    library: UNNAMED_DOCUMENT,
    chooser: UNNAMED_DOCUMENT,
};
export const DOCUMENT_CAMERA = { quality: 100, size: 500, saveToGallery: true };
