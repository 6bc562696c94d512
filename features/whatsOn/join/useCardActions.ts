import { usePrefetch, useWarmRouter } from '@/core/prefetch/usePrefetch';

import type { WhatsOnCardActions } from '../cards/WhatsOnCardActions';
import { callsHref, detailHref } from '../itemHref';
import type { FoldedCard } from '../words/foldTalk';
import { isFull } from '../words/seatsWords';
import { useJoinFlow } from './useJoinFlow';

/** Several calls of one creator are chosen from on a page of their own. */
const hasChoice = ({ calls }: FoldedCard) => calls !== undefined && calls.length > 1;

const hrefOf = (card: FoldedCard) => (hasChoice(card) ? callsHref(card.community.id) : detailHref(card));

/** What the cards of a page do, and the sheets that this may need. */
export function useCardActions() {
  const router = useWarmRouter();
  const prefetch = usePrefetch();
  const { act, busy, toggleRemind, sheets } = useJoinFlow();
  const onOpen = (card: FoldedCard) => (card.locked ? act(card) : router.push(hrefOf(card)));
  const actions = {
    busy,
    onOpen,
    onPressIn: (card) => prefetch(hrefOf(card)),
    onRemind: toggleRemind,
    onCta: (card) => (hasChoice(card) || (isFull(card) && !card.community.joined) ? onOpen(card) : act(card)),
  } satisfies WhatsOnCardActions;
  return { actions, act, busy, sheets };
}
