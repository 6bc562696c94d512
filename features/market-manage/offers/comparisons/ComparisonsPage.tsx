/*
 * Lays out the page on which a seller starts a comparison and sees the running ones. One local
 * flag decides whether the composer or the add button stands on top; the polls stay below in
 * either case and load their own data.
 */
import { useRouter } from 'expo-router';
import { useState } from 'react';
import { View } from 'react-native';

import { useCommunity } from '@/core/communities/useCommunity';
import { useStrings } from '@/core/locale/useStrings';
import { useManagePicks } from '@/features/market/sellerReads';
import { ManagePage } from '@/features/studio/ManagePage';
import { Button } from '@/kit/buttons/Button';
import { goBack } from '@/shell/goBack';

import { ComparisonComposer } from './ComparisonComposer';
import { ComparisonPolls } from './ComparisonPolls';

export function ComparisonsPage({ communityId }: { communityId: string }) {
  const router = useRouter();
  const words = useStrings().comparisons;
  const name = useCommunity(communityId).data?.name ?? '';
  // When the composer reports that it is done it is unmounted, so whatever it held in its own
  // state goes with it.
  const [composing, setComposing] = useState(false);
  // The flag is handed to the picks read together with the community, and the composer is given an
  // empty list until picks have arrived. It must therefore cope with picks that turn up after it
  // has opened.
  const picks = useManagePicks(communityId, composing).data?.picks ?? [];
  return (
    <ManagePage
      title={words.title}
      subtitle={words.crumb(name)}
      purpose={words.purpose}
      onBack={() => goBack(router)}
    >
      <View style={{ gap: 12 }}>
        {composing ? (
          <ComparisonComposer communityId={communityId} picks={picks} onDone={() => setComposing(false)} />
        ) : (
          <Button kitIcon="plus" title={words.add} onPress={() => setComposing(true)} />
        )}
        <ComparisonPolls communityId={communityId} />
      </View>
    </ManagePage>
  );
}
