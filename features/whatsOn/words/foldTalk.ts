import type { DayGroup, WhatsOnCard } from '@/contract/whatsOn';

/** A call stands for all the calls of its creator, which it carries, the cheapest first. */
export interface FoldedCard extends WhatsOnCard {
  calls?: WhatsOnCard[];
}

const priceOf = ({ price }: WhatsOnCard) => price.pricePaise ?? 0;

/** Each creator's calls stand once, where the first of them stood. */
export function foldTalk(groups: readonly DayGroup[]): DayGroup<FoldedCard>[] {
  const callsBy = new Map<string, WhatsOnCard[]>();
  const fold = (card: WhatsOnCard): FoldedCard[] => {
    if (card.kind !== 'slot' || card.locked) return [card];
    const earlier = callsBy.get(card.creator.id);
    earlier?.push(card);
    if (earlier) return [];
    const calls = [card];
    callsBy.set(card.creator.id, calls);
    return [{ ...card, calls }];
  };
  const folded = groups.map((group) => ({ ...group, items: group.items.flatMap(fold) }));
  for (const calls of callsBy.values()) calls.sort((a, b) => priceOf(a) - priceOf(b));
  return folded;
}
