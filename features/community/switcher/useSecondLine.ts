import type { MyCommunity } from '@/core/communities/MyCommunity';
import { dotted } from '@/core/format/dotted';
import { useStrings } from '@/core/locale/useStrings';
import { useNicheShort } from '@/shell/niche/nicheWords';

/** What tells a community from the others: its size where I run it, else who does. */
export function useSecondLine() {
  const { home } = useStrings();
  const shortOf = useNicheShort();
  return ({ role, niche, creatorName, memberCount, memberCountHidden }: MyCommunity) => {
    const topic = niche && shortOf(niche);
    return role === 'creator'
      ? dotted(topic, !memberCountHidden && home.members(memberCount))
      : dotted(creatorName, topic);
  };
}
