import { Injectable } from '@angular/core';
import { Capacitor } from '@capacitor/core';
import { Turns } from '../values/turns';
import { isIos } from './platform';

// Checked before the plugin is imported: once loaded, it also counts as available in a browser, where it
// opens nothing.
const hasFileViewer = Capacitor.isPluginAvailable('FileViewer');

/** Bytes to write at a time, since the bridge to the phone's own code holds several copies of each text. */
const PIECE = 6_000_000;

/** The error code of a phone that could not write a file although the app is allowed to. */
const WRITE_FAILED = 'OS-PLUG-FILE-0013';

/** Milliseconds, long enough for a browser that first asks where to save the file. */
const LINK_LIFETIME = 60_000;

/** Saves a file as a download of the browser. */
export function saveInBrowser(file: Blob, fileName: string): void {
  const link = Object.assign(document.createElement('a'), {
    href: URL.createObjectURL(file),
    download: fileName,
  });
  link.click();
  setTimeout(() => URL.revokeObjectURL(link.href), LINK_LIFETIME);
}

/** The folder for downloads. A refused permission isn't reported here, as the next write then fails. */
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

  /** Writes a file into the download folder, in place of one of the same name, and gives its full path. */
  write(file: Blob, fileName: string): Promise<string> {
    // One file at a time, since the pieces of two files with the same name would mix.
    return this.turns.take(() => this.writePieces(file, fileName));
  }

  private async writePieces(file: Blob, fileName: string): Promise<string> {
    const { Filesystem } = await import('@capacitor/filesystem');
    const { directory, path: folder } = await downloadFolder();
    // File names are made from texts of the services. A slash in one must not lead out of the folder.
    const named = (name: string) => ({ directory, path: folder + name.replace(/[/\\]/g, '-') });
    const first = { data: await base64Of(file.slice(0, PIECE)), recursive: true };
    let place = named(fileName);
    const { uri } = await Filesystem.writeFile({ ...place, ...first }).catch(
      (failure: { code?: unknown }) => {
        if (failure.code !== WRITE_FAILED) throw failure;
        // After a new installation, Android denies the app its older files, so this one gets a new name.
        place = named(fileName.replace(/(\.\w+)?$/, ` ${Date.now()}$1`));
        return Filesystem.writeFile({ ...place, ...first });
      },
    );
    for (let start = PIECE; start < file.size; start += PIECE)
      await Filesystem.appendFile({ ...place, data: await base64Of(file.slice(start, start + PIECE)) });
    return uri;
  }

  /** Opens a written file, or downloads it if there is no opener, as for the phone's layout in a browser. */
  async open(path: string, file: Blob): Promise<void> {
    if (!hasFileViewer) return saveInBrowser(file, path.slice(path.lastIndexOf('/') + 1));
    const { FileViewer } = await import('@capacitor/file-viewer');
    await FileViewer.openDocumentFromLocalPath({ path });
  }
}

/** Gives a file as Base64 text, since only texts can cross the bridge to the phone's own code. */
function base64Of(file: Blob): Promise<string> {
  return new Promise((resolve, reject) => {
    const reader = new FileReader();
    reader.onload = () => resolve((reader.result as string).split(',')[1] ?? '');
    reader.onerror = () => reject(reader.error ?? new Error('The file could not be read'));
    reader.readAsDataURL(file);
  });
}
