/*
 * Finds a topic's word by key: "other" takes the niche's label, and a key without a word is shown
 * as it is.
 */
import { useStrings } from '@/core/locale/useStrings';
import { useNicheLabel } from '@/shell/niche/nicheWords';
import { byCode } from '@/strings/byCode';

/** What people call a topic. */
export function useTopicWord() {
  const { topics } = useStrings().shell.find;
  const labelOf = useNicheLabel();
  return (key: string) => (key === 'other' ? labelOf(key) : (byCode(topics, key) ?? key));
}
