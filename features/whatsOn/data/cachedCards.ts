/*
 * Finds and changes item cards inside the answers that the query client already holds, without
 * asking the server. The same card can sit in several answers at once, each family nesting its
 * cards in its own shape, so both the lookup and the edit walk the families one by one. The edit
 * rebuilds the objects around the cards instead of writing into them.
 */
import type { InfiniteData, QueryClient } from '@tanstack/react-query';

import type {
  WhatsOnCard,
  WhatsOnComingUp,
  WhatsOnFeedPage,
  WhatsOnItemDetail,
  WhatsOnVisibility,
} from '@/contract/whatsOn';
import { editAnswer } from '@/core/cache/listEdits';
import { whatsOnKey } from '@/core/queries/whatsOn';
import type { WhatsOnOverview } from '@/core/queries/whatsOnFeed';

type Feed = InfiniteData<WhatsOnFeedPage>;
type Edit = (card: WhatsOnCard) => WhatsOnCard;

/**
 * Matches by the start of the key, so one family yields its answers for all filters or items.
 * Queries that have no data yet are left out.
 */
const answers = <Answer>(client: QueryClient, family: string) =>
  client
    .getQueriesData<Answer>({ queryKey: [...whatsOnKey, family] })
    .flatMap(([key, answer]) => (answer ? [{ key, answer }] : []));

const cardsOf = (page: WhatsOnFeedPage | null) => page?.groups.flatMap(({ items }) => items) ?? [];

/** The card with this key, from whichever answer has it. */
export function cachedCard(client: QueryClient, key: string): WhatsOnCard | null {
  // The order decides which copy wins when several answers hold the same key: feed, coming up,
  // visibility preview, then item pages.
  const cards = [
    ...answers<Feed>(client, 'feed').flatMap(({ answer }) => answer.pages.flatMap(cardsOf)),
    ...answers<WhatsOnComingUp>(client, 'coming-up').flatMap(({ answer }) => answer.items),
    ...answers<WhatsOnVisibility>(client, 'visibility').map(({ answer }) => answer.preview),
    ...answers<WhatsOnItemDetail>(client, 'item').flatMap(({ answer }) => [
      answer.card,
      ...answer.detail.more,
    ]),
  ];
  return cards.find((card) => card.key === key) ?? null;
}

/** Changes cards wherever they are shown. Answers share their cards, so the edit must give a copy. */
export function editCachedCards(client: QueryClient, edit: Edit) {
  // Each answer is edited under its own full key, not the family prefix.
  const each = <Answer>(family: string, change: (answer: Answer) => Answer) => {
    for (const { key } of answers(client, family)) editAnswer<Answer>(client, key, change);
  };
  const inPage = (page: WhatsOnFeedPage) => ({
    ...page,
    groups: page.groups.map((group) => ({ ...group, items: group.items.map(edit) })),
  });
  each<Feed>('feed', (feed) => ({ ...feed, pages: feed.pages.map(inPage) }));
  // A kind's page may be empty; it stays as it is, so the places in the list do not shift.
  each<WhatsOnOverview>('overview', (all) => ({
    ...all,
    kinds: all.kinds.map((page) => page && inPage(page)),
  }));
  each<WhatsOnComingUp>('coming-up', (list) => ({ ...list, items: list.items.map(edit) }));
  each<WhatsOnItemDetail>('item', ({ card, detail }) => ({
    card: edit(card),
    detail: { ...detail, more: detail.more.map(edit) },
  }));
}
