import { MemberQuestionCard } from '@/auth/question/MemberQuestionCard';
import type { NicheKey } from '@/contract/niche';
import { lazyPart } from '@/core/boot/lazyPart';
import type { CommunityRole } from '@/core/communities/MyCommunity';
import { usePreset } from '@/shell/niche/usePreset';

import { CardStack } from '../widgets/CardStack';
import { PaidAccessPrompt } from '../widgets/PaidAccessPrompt';
import { useHomeWidget } from '../widgets/useHomeWidget';
import { ChatsToday, hasOwnCard } from './ChatsToday';

const KindToday = lazyPart(async () => (await import('./views/KindToday')).KindToday);
const NicheTodo = lazyPart(async () => (await import('./views/NicheTodo')).NicheTodo);

interface CommunityCardsProps {
  communityId: string;
  niche: NicheKey | null;
  role: CommunityRole;
  logoUri?: string | null;
  /** In a compact list, which has no room for the card of the day. */
  flat?: boolean;
}

/** All that stands above a community's groups. */
export function CommunityCards({ communityId, niche, role, logoUri, flat = false }: CommunityCardsProps) {
  // Its page draws the niche widget, which holds the same cards.
  if (niche === 'ai_tools') return null;
  return (
    <CardStack key={communityId}>
      {role === 'creator' ? <PaidAccessPrompt flush communityId={communityId} /> : null}
      {flat ? null : <CardOfTheDay communityId={communityId} niche={niche} logoUri={logoUri} />}
      {flat || role !== 'creator' ? null : <NicheTodo communityId={communityId} niche={niche} />}
      {role === 'member' ? <MemberQuestionCard flush communityId={communityId} niche={niche} /> : null}
    </CardStack>
  );
}

function CardOfTheDay({ communityId, niche, logoUri }: Omit<CommunityCardsProps, 'role' | 'flat'>) {
  const kind = useHomeWidget(communityId, niche);
  const usual = usePreset(niche)?.homeWidget;
  if (!kind) return null;
  return niche && hasOwnCard(niche) && kind === usual ? (
    <ChatsToday communityId={communityId} niche={niche} logoUri={logoUri} />
  ) : (
    <KindToday key={kind} communityId={communityId} niche={niche} kind={kind} logoUri={logoUri} />
  );
}
