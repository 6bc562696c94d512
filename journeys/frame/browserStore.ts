/*
 * Looks into the app's IndexedDB from within the page, to check or change what a phone keeps
 * between starts. The functions given to `evaluate` run in the browser, where nothing of this
 * module exists: names and texts go in as arguments, and each function opens the database itself.
 * The app must have created the database and its stores beforehand. Two waiting helpers read again
 * and again until certain words turn up.
 */
import { setTimeout as wait } from 'node:timers/promises';

import type { Page } from 'playwright-core';

import { type AuthSession, SESSION_KEY } from '@/core/session/session';

import { look } from './acts';

/** What the app keeps under this name in the browser's database. */
export const readStored = (page: Page, name: string) =>
  page.evaluate(
    (key) =>
      new Promise<string | undefined>((done, failed) => {
        const opening = indexedDB.open('zelmora');
        opening.addEventListener('error', () => failed(opening.error));
        opening.addEventListener('success', () => {
          const reading = opening.result.transaction('values').objectStore('values').get(key);
          // A name that was never stored gives undefined, not an error.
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
          // Waits for the whole transaction and not just for `put`, so a reload right afterwards
          // finds the new value.
          change.addEventListener('complete', () => done());
        });
      }),
    [name, text] as const,
  );

export const allStored = (page: Page) =>
  page.evaluate(
    () =>
      new Promise<string>((done) => {
        const opening = indexedDB.open('zelmora');
        opening.addEventListener('success', () => {
          const reading = opening.result.transaction('values').objectStore('values').getAll();
          // Values come without their names, as one JSON text. Quotes and line breaks are escaped
          // in it, so plain words are best to search for.
          reading.addEventListener('success', () => done(JSON.stringify(reading.result)));
        });
      }),
  );

/** Waits until the phone keeps these words, under whatever name. */
export async function keeps(page: Page, words: string) {
  // Reads at once, then every 50 ms, with no time limit of its own.
  for (let stored = ''; !stored.includes(words); await wait(50)) stored = await allStored(page);
}

/** The person turns away; waits until the phone has saved an answer with these words, for the next start. */
export async function leaveSaved(page: Page, words: string) {
  // Turning away comes first, as the saving awaited below follows from it. A cache not yet written
  // counts as empty text.
  await look(page, 'away');
  for (let saved = ''; !saved.includes(words); await wait(100))
    saved = (await readStored(page, 'zelmora.query-cache')) ?? '';
}

/** The session that the next start would find. */
export const readKeptSession = (page: Page) =>
  page.evaluate(async (name) => {
    const answerOf = <T>(request: IDBRequest<T>) =>
      new Promise<T>((done) => request.addEventListener('success', () => done(request.result)));
    const database = await answerOf(indexedDB.open('zelmora'));
    // Each reading has its own transaction, because one closes by itself when left idle during an
    // `await`.
    const read = (store: string, key: string) =>
      answerOf(database.transaction(store).objectStore(store).get(key));
    // With no session kept this is undefined, and taking it apart makes the call fail.
    const { iv, data } = await read('secrets', name);
    // The key lies in the same database, so decryption happens in the page and only the readable
    // session is handed back.
    const plain = await crypto.subtle.decrypt({ name: 'AES-GCM', iv }, await read('keys', 'secrets'), data);
    return JSON.parse(new TextDecoder().decode(plain)) as AuthSession;
  }, SESSION_KEY);
