import { foldText } from './foldText';
import { heardAt } from './soundOf';

/** राजेन्द्र is राजेंद्र, too, and गाँव is गांव. */
const withDots = (folded: string) => folded.replace(/[ङञणनम]्(?=[क-म])|ँ/g, 'ं');

/** Whether each typed word stands somewhere in these texts, in any order; nothing typed fits all. */
export function holdsWords(texts: readonly (string | null | undefined)[], typed: string): boolean {
  const all = foldText(texts.filter(Boolean).join('\n'));
  const dotted = withDots(all);
  return foldText(typed)
    .split(/\s+/)
    .every((word) => all.includes(word) || dotted.includes(withDots(word)) || heardAt(all, word) >= 0);
}
