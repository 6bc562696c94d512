import { Redirect, useLocalSearchParams } from 'expo-router';
import { useState } from 'react';

import { queryClient } from '@/core/cache/queryClient';
import { offerKey } from '@/core/queries/keys';
import { sampleOffers } from '@/features/gallery/sampleOffers';

function keepSamples(communityId: string) {
  for (const offer of sampleOffers)
    queryClient.setQueryData(offerKey(communityId, 'card', offer.kind, offer.id, ''), offer);
}

/** `/kit-offers?id=…` gives a community one offer of each kind. Development builds only. */
export default function KitOffersRoute() {
  const { id = 'kit' } = useLocalSearchParams<{ id?: string }>();
  useState(() => __DEV__ && keepSamples(id));
  return <Redirect href="/" />;
}
