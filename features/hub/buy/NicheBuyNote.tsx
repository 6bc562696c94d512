import { useQuery } from '@tanstack/react-query';

import type { NicheKey } from '@/contract/niche';
import { useMine } from '@/core/communities/useMine';
import { useStrings } from '@/core/locale/useStrings';
import { latestAlertQuery } from '@/core/queries/alertPosts';
import { Note } from '@/kit/cards/Note';

/** The small print under what astrologers and market analysts sell. */
export function NicheBuyNote({ communityId, niche }: { communityId: string; niche: NicheKey | null }) {
  const { nicheA } = useStrings();
  const isMarkets = niche === 'trading_finance';
  const label = useQuery(latestAlertQuery(communityId, 'market_note', isMarkets)).data?.marketNote?.label;
  const name = useMine(communityId)?.creatorName ?? '';
  const note = (text: string) => <Note kitIcon="shield" tone="meta" text={text} />;
  if (niche === 'spiritual_astrology') return note(nicheA.consult.guidance);
  return isMarkets && label ? note(nicheA.today.marketLine(name, label)) : null;
}
