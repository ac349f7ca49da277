import { inject, Injectable } from '@angular/core';
import { DeviceFiles, saveInBrowser } from '../device/device-files';
import { isIos, isPlatformNative } from '../device/platform';
import { Loader } from '../feedback/loader';
import { NewVersion } from '../feedback/new-version';
import { Toasts } from '../feedback/toasts';
import { shortList } from '../values/texts';
import { Turns } from '../values/turns';
import { entryNameOf } from './file-names';
import { type PageBreakMode, renderPdf } from './pdf';
import { StoredLinks } from './stored-links';
import { workbookOf } from './workbook';
import { fetchFresh, zipOf } from './zip';

type Extension = 'pdf' | 'zip' | 'xlsx' | 'txt';

const AT_ONCE = 6;
const NOTHING_TO_ZIP = 'No valid Files to Zip';
const INCOMPLETE = 'Unable to Zip some documents,you can download them separately.!!';

/**
 * Makes PDFs, zips and workbooks, and saves them for the user. No operation rejects: each says how it
 * ended, and closes the loader, even if its caller has opened it.
 */
@Injectable({ providedIn: 'root' })
export class FileOutput {
  static readonly isOfEachView = true;

  private readonly device = inject(DeviceFiles);
  private readonly links = inject(StoredLinks);
  private readonly loader = inject(Loader);
  private readonly toasts = inject(Toasts);
  private readonly newVersion = inject(NewVersion);

  /** Empty markup gives no file and no message. */
  async htmlStringToPdf(html: string, name = 'demo', mode?: PageBreakMode): Promise<void> {
    if (!html) return this.finish();
    await this.saveWhenMade(renderPdf(html, mode), name, 'pdf', 'Unable to generate Pdf,Please try again!');
  }

  /** Resolves with whether the workbook was saved. */
  convertJSONToExcel(records: readonly object[], name: string, sheetName?: string): Promise<boolean> {
    return this.saveWhenMade(
      workbookOf(records, sheetName || 'Sheet 1'),
      name,
      'xlsx',
      'Unexpected error occured while generating Quotation Excel File,Please try again later.!!',
    );
  }

  /** Zips the documents that could be fetched. */
  async downloadAsZip(links: readonly string[], name: string): Promise<void> {
    const { files } = await this.fetchDocuments(links);
    if (files.size) return void (await this.saveWhenMade(zipOf(files), name, 'zip', NOTHING_TO_ZIP));
    console.warn(NOTHING_TO_ZIP);
    this.finish(NOTHING_TO_ZIP);
  }

  /** Zips all of the documents, or none. */
  async downloadAsZip2(links: readonly string[], name: string): Promise<void> {
    const { files, missing } = await this.fetchDocuments(links);
    if (files.size && !missing.length)
      return void (await this.saveWhenMade(zipOf(files), name, 'zip', NOTHING_TO_ZIP));
    this.finish();
  }

  getDownloadPath(): Promise<string> {
    return this.device.getDownloadPath();
  }

  /** Saves a finished file; a phone also opens it. Resolves with whether it was saved. */
  async downloadBlobAsFileToNativeDevice(file: Blob, name: string, extension: Extension): Promise<boolean> {
    if (!isPlatformNative) {
      saveInBrowser(file, `${name}.${extension}`);
      this.finish('File downloaded successfully');
      return true;
    }

    let path: string;
    try {
      path = await this.device.write(file, `${name.trim()}.${extension}`);
    } catch (error) {
      console.error('Error saving file: ', error);
      this.finish(`Error saving file: ${error instanceof Error ? error.message : String(error)}`);
      return false;
    }
    this.finish(
      isIos ? 'File downloaded successfully.' : 'File downloaded successfully into Downloads folder.',
    );
    this.device.open(path, file).then(
      () => console.log('File is opened'),
      (error: unknown) => console.error('Error openening file: ', error),
    );
    return true;
  }

  private saveWhenMade(making: Promise<Blob>, name: string, extension: Extension, failureText: string) {
    return making.then(
      (file) => this.downloadBlobAsFileToNativeDevice(file, name, extension),
      async (error: unknown) => {
        console.error(`The ${extension} file could not be made`, error);
        this.finish();
        await this.newVersion.tellOr(failureText, error);
        return false;
      },
    );
  }

  /**
   * Fetches the documents, and names those that are missing. A link counts once, and documents of the same
   * name get numbers.
   */
  private async fetchDocuments(links: readonly string[]) {
    this.loader.showLoader();
    const files = new Map<string, Uint8Array>();
    const missing: string[] = [];
    // The time limit of each document starts with its turn. Otherwise the last of a long list would run out
    // of time.
    const turns = new Turns(AT_ONCE);
    const names: string[] = [];
    await Promise.all(
      [...new Set(links)].filter(Boolean).map(async (link) => {
        const name = entryNameOf(link, names);
        names.push(name);
        try {
          files.set(name, await turns.take(async () => fetchFresh(await this.links.keyedLink(link))));
        } catch (error) {
          missing.push(name);
          // The query is left out of the log, since it can hold the gateway's key.
          console.warn(`Failed to load: ${link.split('?')[0]}`, error);
        }
      }),
    );
    if (missing.length) this.toasts.showToast(`${INCOMPLETE} Missing: ${shortList(missing)}.`);
    return { files, missing };
  }

  private finish(message?: string): void {
    this.loader.dismissLoader();
    this.toasts.showToast(message);
  }
}
