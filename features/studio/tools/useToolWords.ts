import { useSyncExternalStore } from 'react';

import { stringsFor, subscribeLocaleTables } from '@/strings/stringsFor';

import { wordsOfTools } from './toolSearch';

const DEVANAGARI = /[\u0900-\u097F]/;

/** The words by which tools are found. Those who type in Hindi find them also while the app speaks English. */
export function useToolWords(query: string) {
  const language = DEVANAGARI.test(query) ? 'hi' : 'en';
  const read = () => stringsFor(language);
  const table = useSyncExternalStore(subscribeLocaleTables, read, read);
  return wordsOfTools([stringsFor('en'), table]);
}
