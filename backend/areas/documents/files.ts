import { extname } from 'node:path';
import { type Area, type Handler, ok } from '../../area.ts';
import type { Store } from '../../store/store.ts';

const GATEWAY_KEY = 'local-gateway-key';

/** Stores a file, and gives its link. If the path is taken, a number is added to the file's name. */
export function storeFile(store: Store, path: string, file: Blob): string {
  const extension = extname(path);
  const base = path.slice(0, path.length - extension.length);
  let free = path;
  for (let number = 2; store.files.has(free); number++) free = `${base}-${number}${extension}`;
  store.files.set(free, file);
  return `${store.origin}/store/${free.split('/').map(encodeURIComponent).join('/')}`;
}

function serve(mayOpen: (file: Blob, key?: string) => boolean): Handler {
  return ({ store, params, query }) => {
    const file = store.files.get(params.path ?? '');
    if (!file) return new Response('No such file', { status: 404 });
    if (!mayOpen(file, query.apikey)) return new Response('No access', { status: 403 });
    // Files have the app's own address here, so without the sandbox an uploaded page could act as the app.
    const sandbox: HeadersInit = /html|xml/.test(file.type) ? { 'Content-Security-Policy': 'sandbox' } : {};
    return new Response(file, { headers: sandbox });
  };
}

export const files: Area = {
  operations: {
    'POST /api/files': ({ store, body }) => {
      const { fileContainer, fileLoc, fileData } = body as {
        fileContainer: string;
        fileLoc: string;
        fileData: File;
      };
      const extension = fileLoc.endsWith(extname(fileData.name)) ? '' : extname(fileData.name);
      return {
        status: 'success',
        assetUrl: storeFile(store, `${fileContainer}/${fileLoc}${extension}`, fileData),
      };
    },
    'POST /api/main/zivav_logger': () => ok(),
    'POST /api/main/VazuzIruzoz': () => ok(),
    'GET /store/:path{.+}': serve((file) => file.type.startsWith('image/')),
    'GET /v1/zivav_blob_url/:path{.+}': serve((_, key) => key === GATEWAY_KEY),
  },

  masterLists: { AZURE_API_KEY: [GATEWAY_KEY] },
};
