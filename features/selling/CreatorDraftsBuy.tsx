/*
 * Lists a community's products for its creator, with chips for all, live and draft ones, and a
 * card that asks for verification while drafts wait. The products come from one query, and the
 * chip picks which of three lists made from it is shown. The look comes from the parts in
 * `ManageSell54`, which this code feeds with real data. It draws nothing when there are no
 * products to list.
 */
import { useQuery } from '@tanstack/react-query';
import { useRouter } from 'expo-router';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { ManagedProduct } from '@/contract/market';
import { rupees } from '@/core/format/rupees';
import { useStrings } from '@/core/locale/useStrings';
import { manageProductsQuery } from '@/core/queries/market';
import { Card } from '@/kit/cards/Card';
import { toHref } from '@/shell/toHref';

import { useHeldProductPrices } from './useHeldProductPrices';
import {
  ManageSell54Card as VerifyToSell,
  ManageSell54Chips as LiveOrDraft,
  ManageSell54Purpose as DraftsPurpose,
  ManageSell54Row as ProductRow,
} from './ManageSell54';

/**
 * Taken by a row's place in the shown list, so the sixth row (5 % 5 = 0) is orange again, and a
 * product may change its tone with the chip.
 */
const TONES = ['orange', 'pink', 'violet', 'teal', 'blue'] as const;

/** The creator's products, and how many of them wait for the creator to be verified. */
export function CreatorDraftsBuy({ communityId }: { communityId: string }) {
  const router = useRouter();
  const { manageTab, canSell, courseForm } = useStrings();
  const words = manageTab.draftsBuy;
  const { products = [] } = useQuery(manageProductsQuery(communityId)).data ?? {};
  // An archived one would be called a draft.
  const all = products.filter(({ status }) => status !== 'archived');
  // An index into `lists` below: 0 all, 1 live, 2 drafts.
  const [chip, setChip] = useState(0);
  const held = useHeldProductPrices(communityId, all);
  // Stands after the hooks, which must run in the same order on every render. While the query has
  // no data the list is empty too, so nothing is drawn then either.
  if (!all.length) return null;
  const drafts = all.filter(({ status }) => status === 'draft');
  // The order must match the chips in `ManageSell54Chips`: both the counts and the shown rows are
  // found by position.
  const lists = [all, all.filter(({ status }) => status === 'active'), drafts];
  const shown = lists[chip] ?? all;
  // A draft opens in the editor it was made with, one for bundles and one for single products.
  // Anything else opens its product page, bundle or not.
  const open = ({ id: productId, status, bundle }: ManagedProduct) => {
    const editor = bundle ? 'new-bundle' : 'new-product';
    // A draft has no page yet.
    const page = status === 'draft' ? `manage/${editor}?productId=${productId}` : `products/${productId}`;
    router.push(toHref(`/community/${communityId}/market/${page}`));
  };
  return (
    <View style={styles.block}>
      <DraftsPurpose />
      <LiveOrDraft chip={chip} chipCounts={lists.map(({ length }) => length)} onChip={setChip} />
      {shown.length ? (
        <Card kind="list" divided>
          {shown.map((product, at) => {
            // A held price goes before `pricePaise`: with `held[id]` at 49900 the row shows that
            // amount, even if `priceWaits` is set. Only a waiting price with nothing held reads as
            // no price yet.
            const { id, name, kind, status, pricePaise, priceWaits } = product;
            return (
              <ProductRow
                key={id}
                it={{
                  text: name,
                  meta: words.meta(
                    priceWaits && !held[id] ? courseForm.noPriceYet : rupees(held[id] || pricePaise),
                    status === 'active',
                  ),
                  lead: {
                    k: 'tile',
                    icon: kind === 'digital' ? 'file' : 'bag',
                    tone: TONES[at % TONES.length],
                  },
                  ends: [
                    status === 'active'
                      ? { k: 'tag-green', text: words.liveTag }
                      : { k: 'tag-gold', text: words.draftTag },
                  ],
                }}
                onOpen={() => open(product)}
              />
            );
          })}
        </Card>
      ) : null}
      {drafts.length ? (
        <VerifyToSell
          title={words.wait(drafts.length)}
          line={words.waitMeta}
          action={canSell.verifyNow}
          onVerify={() => router.push('/verification')}
        />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({ block: { gap: 12, marginBottom: 12 } });
