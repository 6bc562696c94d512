import type { Page } from 'playwright-core';

/** What the app keeps under this name in the browser's database. */
export const readStored = (page: Page, name: string) =>
  page.evaluate(
    (key) =>
      new Promise<string | undefined>((done, failed) => {
        const opening = indexedDB.open('zelmora');
        opening.addEventListener('error', () => failed(opening.error));
        opening.addEventListener('success', () => {
          const reading = opening.result.transaction('values').objectStore('values').get(key);
          reading.addEventListener('success', () => done(reading.result as string | undefined));
        });
      }),
    name,
  );

export const writeStored = (page: Page, name: string, text: string) =>
  page.evaluate(
    ([key, value]) =>
      new Promise<void>((done, failed) => {
        const opening = indexedDB.open('zelmora');
        opening.addEventListener('error', () => failed(opening.error));
        opening.addEventListener('success', () => {
          const change = opening.result.transaction('values', 'readwrite');
          change.objectStore('values').put(value, key);
          change.addEventListener('complete', () => done());
        });
      }),
    [name, text] as const,
  );
