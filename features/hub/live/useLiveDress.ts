import { useMine } from '@/core/communities/useMine';
import { firstName } from '@/core/format/firstName';
import type { NicheKey } from '@/contract/niche';
import { useStrings } from '@/core/locale/useStrings';
import type { TileTone } from '@/kit/theme/tileTones';

/** How a niche shows its live sessions; most have no way of their own. */
export interface LiveDress {
  title?: string;
  purpose?: string;
  list?: boolean;
  /** Of the date tiles, in turn. */
  tones?: readonly TileTone[];
  cover?: boolean;
  /** Says whether the creator is registered with SEBI. */
  sebi?: boolean;
}

export function useLiveDress(niche: NicheKey | null | undefined, communityId: string): LiveDress {
  const words = useStrings().nicheA.liveDress;
  const name = firstName(useMine(communityId)?.creatorName);
  const dress = (title: string, purpose: (name: string) => string, tones: TileTone[]) => ({
    title,
    ...(name && { purpose: purpose(name) }),
    list: true,
    tones,
  });
  if (niche === 'fitness')
    return dress(words.fitTitle, words.fitPurpose, ['green', 'blue', 'violet', 'orange']);
  if (niche === 'cooking')
    return {
      ...dress(words.cookTitle, words.cookPurpose, ['orange', 'green', 'violet', 'blue']),
      cover: true,
    };
  if (niche === 'trading_finance')
    return {
      ...dress(words.tradeTitle, words.tradePurpose, ['red', 'orange', 'violet', 'blue']),
      sebi: true,
    };
  return {};
}
