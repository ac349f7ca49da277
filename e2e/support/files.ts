import type { Locator } from '@playwright/test';
import { png } from '../../backend/seed/png.ts';
import type { App } from './app.ts';

export interface TestFile {
  name: string;
  mimeType: string;
  buffer: Buffer;
}

export function pictureFile(name: string, width = 40, height = 30): TestFile {
  return { name, mimeType: 'image/png', buffer: png(width, height, [[0, 0, width, height, 0x14573f]]) };
}

/** A file that is no picture. With a picture's name and type, it is a picture that can't be decoded. */
export function documentFile(name: string, mimeType = 'application/pdf'): TestFile {
  return { name, mimeType, buffer: Buffer.from(`The contents of ${name}`) };
}

/** Presses a button that opens the file chooser or the camera, and picks these files. */
export async function chooseFiles(button: Locator, ...files: TestFile[]): Promise<void> {
  const [chooser] = await Promise.all([button.page().waitForEvent('filechooser'), button.click()]);
  await chooser.setFiles(files);
}

/** Presses a button that hands a link to the system browser, and gives that link. */
export async function linkOpenedBy(button: Locator): Promise<string> {
  const opening = await button.page().evaluateHandle(() => ({
    link: new Promise<string>((resolve) => (window.open = (link) => (resolve(String(link)), window))),
  }));
  await button.click();
  return opening.evaluate(({ link }) => link);
}

/** One of a lead's picture lists, by its heading. */
export class PictureList {
  readonly card: Locator;
  readonly tiles: Locator;
  private readonly app: App;

  constructor(app: App, heading: string) {
    this.app = app;
    this.card = app.screen.getByRole('region', { name: heading, exact: true });
    this.tiles = this.card.locator('app-document-tile');
  }

  choose(...files: TestFile[]): Promise<void> {
    return chooseFiles(this.card.getByRole('button', { name: /^Choose/ }), ...files);
  }

  takePhoto(photo = pictureFile('photo.png')): Promise<void> {
    return chooseFiles(this.app.button('Take a photo', this.card), photo);
  }

  /** The button that opens the tile whose caption holds this text. */
  tile(caption: string): Locator {
    return this.tiles.filter({ hasText: caption }).getByRole('button', { name: /^Open/ });
  }

  remove(caption: string): Promise<void> {
    return this.tiles
      .filter({ hasText: caption })
      .getByRole('button', { name: /^Remove/ })
      .click();
  }
}
