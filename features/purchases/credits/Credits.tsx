/*
 * Shows the credit balance, lets the member pick a pack and leads on to buying it, with the credit
 * history below. The wallet and the packs are separate queries, so one part can be shown while the
 * other still loads or has failed. The id of the tapped pack is the only state held here; the pack
 * in force is worked out from it on each render and drives both the marked tile and the buy
 * button.
 */
import { useQuery } from '@tanstack/react-query';
import { useRouter } from 'expo-router';
import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { rupees } from '@/core/format/rupees';
import { useStrings } from '@/core/locale/useStrings';
import { FirstPaint } from '@/core/paint/FirstPaint';
import { creditPacksQuery } from '@/core/queries/creditPacks';
import { creditsQuery } from '@/core/queries/me';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { MoneyCard } from '@/kit/cards/MoneyCard';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { ListState } from '@/kit/states/ListState';
import { SkeletonRows } from '@/kit/states/SkeletonRows';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { SubPageSkeleton } from '@/shell/skeletons/SubPageSkeleton';
import { toHref } from '@/shell/toHref';

import { PurchasePage } from '../PurchasePage';
import { CreditHistory } from './CreditHistory';
import { PackTile } from './PackTile';

function CreditsBody() {
  const router = useRouter();
  const { credits: texts, community } = useStrings();
  const wallet = useQuery(creditsQuery());
  const packs = useQuery(creditPacksQuery());
  // Stays null until the first tap, so the default below can follow the packs when they arrive.
  const [pickedId, setPickedId] = useState<string | null>(null);
  const all = packs.data ?? [];
  // The tapped pack comes first, then the first popular one, then the first of the list. An id
  // that a refreshed list no longer holds falls through to the same defaults. An empty list gives
  // undefined, which takes away the button and puts the list state in place of the tiles.
  const picked =
    all.find(({ productId }) => productId === pickedId) ?? all.find(({ popular }) => popular) ?? all[0];

  // The button counts the free credits in: a pack of 500 with 50 on top is named as 550 here,
  // while its tile shows 500 and the 50 in a tag.
  const bar = picked && (
    <Button
      title={texts.get(texts.pack(picked.credits + picked.freeCredits), rupees(picked.pricePaise))}
      onPress={() => router.push(toHref(`/buy/${picked.productId}?credits=1`))}
    />
  );
  // A tile is marked by comparing it with the derived pack, not with pickedId, so the default one
  // is marked before any tap. In its label, filter(Boolean) drops the false that a pack without
  // free credits leaves, which would otherwise be joined in as a word.
  return (
    <PurchasePage title={texts.title} purpose={texts.purpose} fallback={toHref('/me')} bar={bar}>
      {wallet.data ? (
        <MoneyCard kicker={texts.balance} amount={wallet.data.balance.toLocaleString('en-IN')}>
          <Text style={styles.onMoney}>{texts.everywhere}</Text>
        </MoneyCard>
      ) : (
        <ListState query={wallet} skeleton={<SkeletonRows count={1} />} tight />
      )}
      <SectionLabel text={texts.add} />
      {picked ? (
        <Card role="radiogroup" aria-label={texts.add} style={styles.grid}>
          {all.map(({ productId, credits, freeCredits, pricePaise, popular }) => (
            <PackTile
              key={productId}
              credits={credits}
              price={rupees(pricePaise)}
              free={freeCredits}
              popular={popular}
              on={productId === picked.productId}
              label={[
                texts.pack(credits),
                freeCredits > 0 && community.credits.plusFree(freeCredits),
                rupees(pricePaise),
              ]
                .filter(Boolean)
                .join(', ')}
              onPress={() => setPickedId(productId)}
            />
          ))}
        </Card>
      ) : (
        <ListState query={packs} tight />
      )}
      <SectionLabel text={texts.history} />
      <CreditHistory />
    </PurchasePage>
  );
}

/** The wallet: its balance, the packs, and what happened to it. */
export const Credits = () => (
  <FirstPaint name="credits" skeleton={<SubPageSkeleton />}>
    <CreditsBody />
  </FirstPaint>
);

const styles = StyleSheet.create({
  onMoney: { ...typeStyle('meta'), color: '#FFFFFF', opacity: 0.92 },
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, padding: 10 },
});
