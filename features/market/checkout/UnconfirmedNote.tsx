import { useRouter } from 'expo-router';
import { View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { Note } from '@/kit/cards/Note';

import { orderHref } from '../marketHrefs';

export function UnconfirmedNote({ communityId, orderId }: { communityId: string; orderId?: string }) {
  const router = useRouter();
  const { checkout } = useStrings();
  if (!orderId) return null;
  return (
    <Note tone="gold" kitIcon="clock" title={checkout.order.earlier} text={checkout.order.earlierLine}>
      <View style={{ alignItems: 'flex-start', paddingTop: 8 }}>
        <Button
          variant="mini"
          title={checkout.order.seeOrder}
          onPress={() => router.push(orderHref(communityId, orderId))}
        />
      </View>
    </Note>
  );
}
