import { isNicheKey } from '@/core/niches';
import { useNicheShort } from '@/shell/niche/nicheWords';

/** A niche as people say it; no word for no niche. */
export function useTopicWord() {
  const shortOf = useNicheShort();
  return (niche: string | null | undefined) => (isNicheKey(niche) ? shortOf(niche) : '');
}
