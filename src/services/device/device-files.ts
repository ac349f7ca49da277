import { Injectable } from '@angular/core';
import { Capacitor } from '@capacitor/core';
import { Turns } from '../values/turns';
import { isIos } from './platform';

// Asked before the plugin is imported: once loaded, it also offers a browser form that opens nothing.
const hasFileViewer = Capacitor.isPluginAvailable('FileViewer');

/** Bytes. The bridge to the phone's own code holds each text several times over. */
const PIECE = 6_000_000;

/** What a phone says when it couldn't write, though it may. */
const WRITE_FAILED = 'OS-PLUG-FILE-0013';

/** Long enough for a browser that first asks where to save. */
const LINK_LIFETIME = 60_000;

/** Hands a file to the browser's own file-save. */
export function saveInBrowser(file: Blob, fileName: string): void {
  const link = Object.assign(document.createElement('a'), {
    href: URL.createObjectURL(file),
    download: fileName,
  });
  link.click();
  setTimeout(() => URL.revokeObjectURL(link.href), LINK_LIFETIME);
}

/** Where downloads go. A refused permission is not reported here: the write that follows fails. */
async function downloadFolder() {
  const { Directory, Filesystem } = await import('@capacitor/filesystem');
  if (isIos) return { directory: Directory.Documents, path: '' };
  if ((await Filesystem.checkPermissions()).publicStorage !== 'granted') {
    await Filesystem.requestPermissions().catch(() => undefined);
  }
  return { directory: Directory.ExternalStorage, path: 'Download/' };
}

/** The phone's file system and its file opener. */
@Injectable({ providedIn: 'root' })
export class DeviceFiles {
  private readonly turns = new Turns();

  async getDownloadPath(): Promise<string> {
    const { Filesystem } = await import('@capacitor/filesystem');
    return (await Filesystem.getUri(await downloadFolder())).uri;
  }

  /** Writes into the download folder, in place of a file of that name, and gives the file's full path. */
  write(file: Blob, fileName: string): Promise<string> {
    // The pieces of two files would mix.
    return this.turns.take(() => this.writePieces(file, fileName));
  }

  private async writePieces(file: Blob, fileName: string): Promise<string> {
    const { Filesystem } = await import('@capacitor/filesystem');
    const { directory, path: folder } = await downloadFolder();
    // Names are made of the services' texts, which must not lead out of the folder.
    const named = (name: string) => ({ directory, path: folder + name.replace(/[/\\]/g, '-') });
    const first = { data: await base64Of(file.slice(0, PIECE)), recursive: true };
    let place = named(fileName);
    const { uri } = await Filesystem.writeFile({ ...place, ...first }).catch(
      (failure: { code?: unknown }) => {
        if (failure.code !== WRITE_FAILED) throw failure;
        // Android keeps the app from a file that it has written before it was installed anew.
        place = named(fileName.replace(/(\.\w+)?$/, ` ${Date.now()}$1`));
        return Filesystem.writeFile({ ...place, ...first });
      },
    );
    for (let start = PIECE; start < file.size; start += PIECE)
      await Filesystem.appendFile({ ...place, data: await base64Of(file.slice(start, start + PIECE)) });
    return uri;
  }

  /** Opens a written file. The phone form in a browser has no opener, and gives the file as a download. */
  async open(path: string, file: Blob): Promise<void> {
    if (!hasFileViewer) return saveInBrowser(file, path.slice(path.lastIndexOf('/') + 1));
    const { FileViewer } = await import('@capacitor/file-viewer');
    await FileViewer.openDocumentFromLocalPath({ path });
  }
}

/** Only texts cross the bridge to the phone's own code. */
function base64Of(file: Blob): Promise<string> {
  return new Promise((resolve, reject) => {
    const reader = new FileReader();
    reader.onload = () => resolve((reader.result as string).split(',')[1] ?? '');
    reader.onerror = () => reject(reader.error ?? new Error('The file could not be read'));
    reader.readAsDataURL(file);
  });
}
