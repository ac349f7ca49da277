import { Injectable } from '@angular/core';
import { Capacitor } from '@capacitor/core';
import { isIos } from './platform';

// Asked before the plugin is imported: once loaded, it also offers a browser form that opens nothing.
const hasFileViewer = Capacitor.isPluginAvailable('FileViewer');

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
  async getDownloadPath(): Promise<string> {
    const { Filesystem } = await import('@capacitor/filesystem');
    return (await Filesystem.getUri(await downloadFolder())).uri;
  }

  /** Writes into the download folder, in place of a file of that name, and gives the file's full path. */
  async write(file: Blob, fileName: string): Promise<string> {
    const { Filesystem } = await import('@capacitor/filesystem');
    const { directory, path: folder } = await downloadFolder();
    // Names are made of the services' texts, which must not lead out of the folder.
    const path = folder + fileName.replace(/[/\\]/g, '-');
    return (await Filesystem.writeFile({ directory, path, data: await base64Of(file), recursive: true })).uri;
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
