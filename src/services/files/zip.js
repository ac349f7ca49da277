/** An archive of the files, by name. They are stored as they are: documents and pictures hardly shrink. */
export async function zipOf(files) {
    const { zipSync } = await import('fflate');
    return new Blob([zipSync(Object.fromEntries(files), { level: 0 })], { type: 'application/zip' });
}
/** A file's bytes, past every cache. */
export async function fetchFresh(link) {
    const response = await fetch(`${link}${link.includes('?') ? '&' : '?'}dummy=${Date.now()}`);
    if (!response.ok)
        throw new Error(`The store answered ${response.status}`);
    return new Uint8Array(await response.arrayBuffer());
}
