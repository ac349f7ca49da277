import type { Locator } from '@playwright/test';
import type { CommentDetails } from '../../src/services/records/documents/comment.ts';
import type { App } from './app.ts';
import type { Backend } from './backend.ts';
import { chooseFiles, type TestFile } from './files.ts';

/**
 * Picks files through an `<app-upload-button>`: in a browser with its file chooser, and on a phone from the
 * source that `from` names.
 */
export async function upload(
  app: App,
  files: TestFile[],
  { label = 'Upload file', from }: { label?: string; from?: 'Load from library' | 'Use Camera' | false } = {},
): Promise<void> {
  if (!from) return chooseFiles(app.button(label), ...files);
  await app.button(label).click();
  await chooseFiles(app.button(from, app.dialog), ...files);
}

/** The rows of `<app-uploaded-files>`. */
export const listedFiles = (app: App): Locator =>
  app.screen.getByRole('list', { name: 'Files' }).getByRole('listitem');

export const sentComments = (backend: Backend) =>
  backend.sent('ADD_COMMENT2').map(({ body }) => body['COMMENT_DETAILS'] as CommentDetails);

/** A comment's keys in their order, as "TYPE=ID". */
export const keysOf = (comment?: CommentDetails) => comment?.KEYS.map(({ TYPE, ID }) => `${TYPE}=${ID}`);
