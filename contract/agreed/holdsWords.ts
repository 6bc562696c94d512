import { foldText, NASAL } from './foldText';
import { heardAt } from './soundOf';

const withDots = (folded: string) => folded.replace(NASAL, 'ं');

/** Whether each typed word stands somewhere in these texts, in any order; nothing typed fits all. */
export function holdsWords(texts: readonly (string | null | undefined)[], typed: string): boolean {
  const all = foldText(texts.filter(Boolean).join('\n'));
  const dotted = withDots(all);
  return foldText(typed)
    .split(/\s+/)
    .every((word) => all.includes(word) || dotted.includes(withDots(word)) || heardAt(all, word) >= 0);
}
