import type { PhotoOptions } from '../../files/file.service';

export type FileSource = 'camera' | 'library' | 'chooser';

/** A file that the user has just picked. Its source decides its names and the texts that go with it. */
export interface PickedFile {
  file: File;
  source: FileSource;
}

/** What is said and logged about the files of one source. */
export interface UploadWay {
  loader: string;
  /** The `API` of the upload log. Without one, no log is sent. */
  logApi?: 'DOCUMENT_UPLOAD' | 'IMAGE_UPLOAD';
  /** The loader's text while an uploaded file is recorded at once. Without it, there is no loader. */
  commentLoader?: string;
  toast: string;
  failureTitle: string;
  /** What the retry question calls the file. Without it, that and the size warning give the file's name. */
  unnamed?: 'same image' | 'same document';
}

export type UploadWays = Record<FileSource, UploadWay>;

export const NAMED_DOCUMENT: UploadWay = {
  loader: 'Uploading documents...',
  logApi: 'DOCUMENT_UPLOAD',
  toast: 'Document uploaded successfully !',
  failureTitle: 'Document upload failed !',
};

const UNNAMED_DOCUMENT: UploadWay = { ...NAMED_DOCUMENT, unnamed: 'same document' };

export const PHOTO: UploadWay = {
  ...UNNAMED_DOCUMENT,
  toast: 'Image uploaded successfully !',
  failureTitle: 'Image upload failed !',
};

/** For most screens: every file is called a document, and only those from the camera have no name. */
export const DOCUMENT_WAYS: UploadWays = {
  camera: UNNAMED_DOCUMENT,
  library: NAMED_DOCUMENT,
  chooser: NAMED_DOCUMENT,
};

export const UNLOGGED_CAMERA_WAYS: UploadWays = {
  ...DOCUMENT_WAYS,
  camera: { ...UNNAMED_DOCUMENT, logApi: undefined },
};

/** For screens on which no text names the file, whatever its source. */
export const UNNAMED_WAYS: UploadWays = {
  camera: UNNAMED_DOCUMENT,
  library: UNNAMED_DOCUMENT,
  chooser: UNNAMED_DOCUMENT,
};

export const DOCUMENT_CAMERA: PhotoOptions = { quality: 100, size: 500 };

export interface UploadSettings {
  /** The folder in the store for a file that is picked now. For a site's files, that is `monthFolder`. */
  folder: (source: FileSource) => string;
  /** `DOCUMENT_WAYS` unless given. */
  ways?: UploadWays;
  /** "uploadFile1" unless given. "uploadFile" stores below the carpenters' folder. */
  operation?: 'uploadFile1' | 'uploadFile' | 'uploadImg5';
}
