const DOT = ' · ';

export const hasDevanagari = (line: string) => /[\u0900-\u097f]/.test(line);

export const isWord = (line: string) =>
  line.length <= 40 && line.split(/\s+/).length <= 4 && !/https?:\/\//i.test(line);

/** Reads a plain post as a word of the day: the word, how to say it and what it means, its Hindi, an example. */
export function wordOf(body: string | null | undefined) {
  const [word, ...rest] = (body ?? '')
    .split('\n')
    .map((line) => line.trim())
    .filter(Boolean);
  if (!word || !rest.length || !isWord(word)) return null;
  const hindi = rest.find(hasDevanagari) ?? null;
  const [second = '', example = null] = rest.filter((line) => line !== hindi);
  const dot = second.indexOf(DOT);
  const say = dot > 0 ? second.slice(0, dot) : null;
  const meaning = (say ? second.slice(dot + DOT.length).trim() : second) || null;
  return meaning || hindi ? { word, say, meaning, hindi, example } : null;
}
