import { MemberQuestionCard } from '@/auth/question/MemberQuestionCard';
import type { NicheKey } from '@/contract/niche';
import type { CommunityRole } from '@/core/communities/MyCommunity';

import { CardStack } from './CardStack';
import { PaidAccessPrompt } from './PaidAccessPrompt';
import { FlushScope } from './pieces/WidgetBlock';
import { useHomeWidget } from './useHomeWidget';
import { WidgetCard } from './WidgetCard';

interface NicheWidgetProps {
  communityId: string;
  niche: NicheKey | null;
  role: CommunityRole;
  /** In a list that has side margins of its own. */
  flush?: boolean;
}

/** What waits for the creator, the card of the day, and the niche's question to a member. */
export function NicheWidget({ communityId, niche, role, flush = false }: NicheWidgetProps) {
  const kind = useHomeWidget(communityId, niche);
  return (
    <FlushScope.Provider value={flush}>
      <CardStack key={communityId} gap="above">
        {role === 'creator' ? <PaidAccessPrompt communityId={communityId} flush={flush} /> : null}
        {kind ? (
          <WidgetCard key={kind} communityId={communityId} kind={kind} creator={role === 'creator'} />
        ) : null}
        {role === 'member' ? (
          <MemberQuestionCard communityId={communityId} niche={niche} flush={flush} />
        ) : null}
      </CardStack>
    </FlushScope.Provider>
  );
}
