import { foldText } from './foldText';
import { heardAt } from './soundOf';

/** Whether each typed word stands somewhere in these texts, in any order; nothing typed fits all. */
export function holdsWords(texts: readonly (string | null | undefined)[], typed: string): boolean {
  const all = foldText(texts.filter(Boolean).join('\n'));
  return foldText(typed)
    .split(/\s+/)
    .every((word) => all.includes(word) || heardAt(all, word) >= 0);
}
