import type { GiveawayInfo } from '@/contract/giveaways';
import { useStrings } from '@/core/locale/useStrings';
import { useNow } from '@/kit/useNow';

import { cardOfRead } from '../adapters/cardOfRead';
import type { HubCardAction } from '../frame/hubBody';
import { nextStep } from './giveawayRules';
import { useGiveawayEntry } from './useGiveawayEntry';

function resultOf({ title, prize, entrantCount, winners, myEntry }: GiveawayInfo) {
  return {
    title,
    prize: prize ?? title,
    entrants: entrantCount,
    winners,
    mine: myEntry && { won: winners.some(({ isMe }) => isMe), entries: myEntry.entries },
  };
}

/** A giveaway as its card: open, over or drawn. */
export function useGiveawayCard(communityId: string, giveawayId: string) {
  const { community, offers } = useStrings();
  const { give } = community;
  const { g, staff, isOutside, busy, error, toPage, share, enter } = useGiveawayEntry(
    communityId,
    giveawayId,
  );
  const now = useNow();

  const shareAndEnter = () => {
    share();
    void enter(true);
  };
  const actions = {
    over: { title: offers.ended, icon: 'gift', disabled: true, onPress: toPage },
    answer: { title: give.answer, icon: 'pen', onPress: toPage },
    enter: {
      title: give.enter,
      icon: 'gift',
      disabled: busy,
      onPress: () => (isOutside ? toPage() : void enter(false)),
    },
    share: { title: give.shareForMore, icon: 'send', disabled: busy, onPress: shareAndEnter },
    view: { title: give.view, icon: 'gift', onPress: toPage },
  } satisfies Record<ReturnType<typeof nextStep>, HubCardAction>;

  return cardOfRead(g, (giveaway) => {
    const card = { label: giveaway.title, onOpen: toPage };
    if (giveaway.drawnAt)
      return {
        ...card,
        kind: 'giveawayResult',
        data: { ...resultOf(giveaway), action: actions.view },
      };
    const step = nextStep(giveaway, staff, now);
    return { ...card, kind: 'giveaway', data: { giveaway, now, error, action: actions[step] } };
  });
}
