/*
 * Chooses between two gift pages: parcel equal to '1' shows the parcel gift, anything else the
 * subscription gift, which alone receives the plan.
 */
import { Stack, useLocalSearchParams } from 'expo-router';

import { GiftSubView } from '@/features/market/gift/GiftSubView';
import { ParcelGiftView } from '@/features/market/gift/ParcelGiftView';

export default function GiftSub() {
  const { id, parcel, plan } = useLocalSearchParams<{ id: string; parcel?: string; plan?: string }>();
  return (
    <>
      <Stack.Screen options={{ headerShown: false }} />
      {parcel === '1' ? <ParcelGiftView communityId={id} /> : <GiftSubView communityId={id} from={plan} />}
    </>
  );
}
