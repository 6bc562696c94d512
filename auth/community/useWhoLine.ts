import type { PublicCommunityPage } from '@/contract/join';
import { languageNames } from '@/core/locale/languages';
import { useLocale } from '@/core/locale/useLocale';
import { useStrings } from '@/core/locale/useStrings';
import { isNicheKey } from '@/core/niches';

type Told = Pick<PublicCommunityPage, 'memberCount' | 'memberCountHidden' | 'niche' | 'languages'>;

/** How many people a community has, what it is about and what it speaks. */
export function useWhoLine({ memberCount, memberCountHidden, niche, languages }: Told) {
  const { home, onboard } = useStrings().shell;
  const locale = useLocale();
  const members = !memberCountHidden && memberCount ? home.members(memberCount) : '';
  const topic = isNicheKey(niche) && niche !== 'other' ? onboard.topicWords[niche].toLowerCase() : '';
  return [members, topic, languageNames(languages, locale)].filter(Boolean).join(' · ');
}
