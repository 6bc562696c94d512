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

interface CardsAboveGroupsProps {
  communityId: string;
  niche: NicheKey | null;
  role: CommunityRole;
  logoUri?: string | null;
}

/** All that stands above a community's groups. */
export function CardsAboveGroups({ communityId, niche, role, logoUri }: CardsAboveGroupsProps) {
  // Its page draws the niche widget, which holds the same cards.
  if (niche === 'ai_tools') return null;
  return (
    <CardStack key={communityId} gap="below">
      {role === 'creator' ? <PaidAccessPrompt flush communityId={communityId} /> : null}
      <CardOfTheDay communityId={communityId} niche={niche} logoUri={logoUri} />
      {role === 'creator' ? <NicheTodo communityId={communityId} niche={niche} /> : null}
      {role === 'member' ? <MemberQuestionCard flush communityId={communityId} niche={niche} /> : null}
    </CardStack>
  );
}

function CardOfTheDay({ communityId, niche, logoUri }: Omit<CardsAboveGroupsProps, 'role'>) {
  const kind = useHomeWidget(communityId, niche);
  const usual = usePreset(niche)?.homeWidget;
  if (!kind) return null;
  return niche && hasOwnCard(niche) && kind === usual ? (
    <ChatsToday communityId={communityId} niche={niche} logoUri={logoUri} />
  ) : (
    <KindToday key={kind} communityId={communityId} niche={niche} kind={kind} logoUri={logoUri} />
  );
}
