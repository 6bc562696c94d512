import { readdirSync } from 'node:fs';

import type { Pictures } from './picture';

/** The pictures of all areas: every file in `scripts/pictures` exports its own as `pictures`. */
export async function pictureLists(): Promise<Pictures> {
  const files = readdirSync('scripts/pictures').filter((name) => name.endsWith('.ts'));
  const lists = await Promise.all(
    files.map((name) => import(`../pictures/${name}`) as Promise<{ pictures: Pictures }>),
  );
  return Object.assign({}, ...lists.map((list) => list.pictures)) as Pictures;
}

/** A word picks every picture with it in its name or address; an address of its own picks that page. */
export function choosePictures(all: Pictures, words: string[], as?: Pictures[string]['as']): Pictures {
  if (!words.length) return all;
  const chosen: Pictures = {};
  for (const word of words) {
    const found = Object.entries(all).filter(([name, { route }]) => name.includes(word) || route === word);
    if (found.length) Object.assign(chosen, Object.fromEntries(found));
    else if (word.startsWith('/'))
      chosen[word.replace(/\W+/g, '-').replace(/^-|-$/g, '') || 'start'] = { route: word, as };
    else throw new Error(`No picture is called "${word}". There are: ${Object.keys(all).join(', ')}`);
  }
  return as
    ? Object.fromEntries(Object.entries(chosen).map(([name, one]) => [name, { ...one, as }]))
    : chosen;
}
