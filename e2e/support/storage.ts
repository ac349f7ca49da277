import type { Page } from '@playwright/test';

/** All that the page has stored, as "key=value": plain values, and the secure store's encrypted records. */
export function storedTexts(page: Page): Promise<string[]> {
  return page.evaluate(async () => {
    const resultOf = <T>(request: IDBRequest<T>) =>
      new Promise<T>((resolve) => (request.onsuccess = () => resolve(request.result)));
    const vault = await resultOf(indexedDB.open('zivav-vault'));
    const sealed = await resultOf(vault.transaction('secrets').objectStore('secrets').getAll());
    return [
      ...Object.entries(localStorage).map((entry) => entry.join('=')),
      ...sealed.map(({ data }: { data: ArrayBuffer }) => `secret=${new TextDecoder().decode(data)}`),
    ];
  });
}
