import { MemberQuestionCard } from '@/auth/question/MemberQuestionCard';
import type { NicheKey } from '@/contract/niche';
import type { CommunityRole } from '@/core/communities/MyCommunity';
import { awaitedPart } from '@/core/paint/awaitedPart';
import { usePreset } from '@/shell/niche/usePreset';

import { useRememberedSign } from '@/features/cards/niche/useRememberedSign';
import { signOf } from '@/features/cards/niche/signs';
import { CardStack } from '../widgets/CardStack';
import { PaidAccessPrompt } from '../widgets/PaidAccessPrompt';
import { useHomeWidget } from '../widgets/useHomeWidget';
import { ChatsToday, hasOwnCard } from './ChatsToday';
import { KindToday } from './views/KindToday';

const NicheTodo = awaitedPart(async () => (await import('./views/NicheTodo')).NicheTodo);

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
      {/* In all topics: such groups wait everywhere, and earn nothing until then. */}
      {role === 'creator' ? <PaidAccessPrompt flush communityId={communityId} /> : null}
      <CardOfTheDay communityId={communityId} niche={niche} logoUri={logoUri} />
      {role === 'creator' ? <NicheTodo communityId={communityId} niche={niche} /> : null}
      {role === 'member' ? <Question communityId={communityId} niche={niche} /> : null}
    </CardStack>
  );
}

/** A star sign that is given as the answer is newer than one that was picked on a card. */
function Question({ communityId, niche }: Pick<CardsAboveGroupsProps, 'communityId' | 'niche'>) {
  const { setSign } = useRememberedSign(communityId);
  function keepSign(answer: string | null) {
    const sign = signOf(answer);
    if (sign) setSign(sign);
  }
  return <MemberQuestionCard flush communityId={communityId} niche={niche} onAnswered={keepSign} />;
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
