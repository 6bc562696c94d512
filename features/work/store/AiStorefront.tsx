/*
 * Shows what a creator makes to order in a community about AI tools, as rows with a price, a time
 * and a way to order. One query feeds the page: until it yields a store that is offered, a list
 * state stands in its place. After that `takesOrders` decides between order buttons and the card
 * that says why there are none. `rowOf` and `stepsOf` turn the store into plain props for the
 * design parts, and the row key carries the style's id back into the routes.
 */
import { useQuery } from '@tanstack/react-query';
import { useRouter } from 'expo-router';

import type { WorkStore, WorkStyle } from '@/contract/work';
import { firstName } from '@/core/format/firstName';
import { useStrings } from '@/core/locale/useStrings';
import { madeToOrderQuery } from '@/core/queries/work';
import type { RowItem } from '@/kit/design/RowItem';
import { Screen } from '@/kit/page/Screen';
import { Stack } from '@/kit/page/Stack';
import { EmptyState } from '@/kit/states/EmptyState';
import { ListState } from '@/kit/states/ListState';
import { toHref } from '@/shell/toHref';
import type { Strings } from '@/strings/stringsFor';

import {
  BuyAi09Card as StyleRows,
  BuyAi09Header as StoreHeader,
  BuyAi09Purpose as WhoBuildsIt,
  BuyAi09Section1 as HowItWorks,
} from '../designs/BuyAi09';
import { MyRequestsRow } from '../mine/MyRequestsRow';
import { stylePrice } from '../stylePrice';
import { ClosedCard } from './ClosedState';
import { OwnWish } from './Storefront';
import { closedCard, takesOrders } from './takesOrders';

interface AiStorefrontProps {
  communityId: string;
  communityName?: string;
  onBack: () => void;
}

function rowOf(strings: Strings, style: WorkStyle, canOrder: boolean): RowItem {
  const {
    work,
    community: { mto },
  } = strings;
  const { fileIn, shipsIn } = mto;
  // The delivery picks the wording and the days fill it in: a file with `readyDays` 3 gives
  // fileIn(3), any other delivery shipsIn(3).
  const time = (style.delivery === 'file' ? fileIn : shipsIn)(style.readyDays);
  // A fixed price can be ordered at once, so its button is the primary one; otherwise the button
  // asks and stays secondary.
  const isFixed = style.priceMode === 'fixed';
  return {
    key: style.id,
    text: style.name,
    meta: `${stylePrice(strings, style)} · ${time}`,
    lead: { k: 'tile', icon: 'ai', tone: 'violet' },
    action: canOrder ? { label: isFixed ? work.mto.order : work.mto.ask, primary: isFixed } : undefined,
  };
}

function stepsOf({ build }: Strings['work']['store'], { replyDays, styles }: WorkStore) {
  // The smallest number of revisions is used so that the line holds for each style: 3, 1 and 2
  // give 1. With no styles `Math.min` gives Infinity, which the check below turns into 0.
  const changes = Math.min(...styles.map(({ revisions }) => revisions));
  return [
    { title: build.brief, meta: build.reply(replyDays), state: 'now' as const },
    { title: build.half, meta: build.halfLine },
    { title: build.test, meta: build.testLine(Number.isFinite(changes) ? changes : 0) },
    { title: build.rest, meta: build.restLine },
  ];
}

/** The storefront of a community about AI tools: what its creator builds for one buyer. */
export function AiStorefront({ communityId, communityName, onBack }: AiStorefrontProps) {
  const router = useRouter();
  const strings = useStrings();
  const words = strings.work.store;
  const query = useQuery(madeToOrderQuery(communityId));
  const store = query.data;
  // Pages are given without a leading slash, as the community's path and the slash are put before
  // them here.
  const go = (page: string) => router.push(toHref(`/community/${communityId}/${page}`));
  const header = <StoreHeader subPart={communityName} onBack={onBack} />;
  // A store that has not loaded and one with `offered` false both end here. The person's own
  // requests keep their row in the empty state, so they do not vanish with the offer.
  if (!store?.offered)
    return (
      <Screen bar={header}>
        <ListState
          query={query}
          empty={
            <Stack style={{ paddingTop: 12 }}>
              <EmptyState kitIcon="ai" title={words.none} body={words.noneBody} />
              <MyRequestsRow communityId={communityId} />
            </Stack>
          }
        />
      </Screen>
    );
  const { creator, styles } = store;
  // The rows, the closed card and the own wish all hang on this one value, so the page cannot
  // offer an order beside the reason why there is none.
  const canOrder = takesOrders(store);
  const name = creator.displayName ?? '';
  return (
    <Screen bar={header}>
      <Stack style={{ paddingTop: 12 }}>
        <WhoBuildsIt purposePart={firstName(name)} />
        {canOrder ? null : <ClosedCard {...closedCard(store)} />}
        {styles.length > 0 ? (
          <StyleRows
            rows1={styles.map((style) => rowOf(strings, style, canOrder))}
            onOpen={({ key }) => go(`made-to-order/style/${key}`)}
            onAction={({ key }) => go(`made-to-order/order?styleId=${key}`)}
          />
        ) : null}
        {canOrder ? <OwnWish store={store} onAsk={() => go('work/new')} /> : null}
        <MyRequestsRow communityId={communityId} />
        <HowItWorks steps={stepsOf(words, store)} />
      </Stack>
    </Screen>
  );
}
