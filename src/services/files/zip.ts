import { TIMEOUT } from '../requests/send';

/** Packs files by their names, without compressing them, since documents and pictures hardly shrink. */
export async function zipOf(files: ReadonlyMap<string, Uint8Array>): Promise<Blob> {
  const { zipSync } = await import('fflate');
  return new Blob([zipSync(Object.fromEntries(files), { level: 0 })], { type: 'application/zip' });
}

/** A file's bytes, past every cache. Rejects when they take longer than any file may. */
export async function fetchFresh(link: string): Promise<Uint8Array> {
  const signal = AbortSignal.timeout(TIMEOUT.long);
  const response = await fetch(`${link}${link.includes('?') ? '&' : '?'}dummy=${Date.now()}`, { signal });
  if (!response.ok) throw new Error(`The store answered ${response.status}`);
  return new Uint8Array(await response.arrayBuffer());
}
