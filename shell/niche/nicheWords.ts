import type { NicheKey } from '@/contract/niche';
import { useLocale } from '@/core/locale/useLocale';
import { useStrings } from '@/core/locale/useStrings';
import { nicheInfo } from '@/kit/theme/niches';
import { grouped } from '@/strings/grouped';

import { useNichePresets } from './usePreset';

export function useNicheLabel() {
  const hindi = useLocale() === 'hi';
  return (niche: NicheKey) => nicheInfo(niche)[hindi ? 'labelHi' : 'label'];
}

/** A niche in a word or two. */
export function useNicheShort() {
  const { topicWords } = useStrings().shell.onboard;
  const labelOf = useNicheLabel();
  return (niche: NicheKey) => (niche === 'other' ? labelOf(niche) : topicWords[niche]);
}

/** "1,204 learners". The niches' nouns are plurals, so one person is always a member. */
export function useMemberCount() {
  const { home } = useStrings().shell;
  const { byNiche } = useNichePresets();
  return (niche: NicheKey, count: number) => {
    const noun = byNiche[niche]?.memberNoun;
    return noun && count !== 1 ? `${grouped(count)} ${noun}` : home.members(count);
  };
}
