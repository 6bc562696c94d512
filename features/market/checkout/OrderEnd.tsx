import { useRouter } from 'expo-router';
import { StyleSheet, View } from 'react-native';

import { useMine } from '@/core/communities/useMine';
import { firstName } from '@/core/format/firstName';
import { rupees } from '@/core/format/rupees';
import { useStrings } from '@/core/locale/useStrings';
import { askedFor } from '@/features/intake/askedFor';
import { IntakePrompt } from '@/features/intake/IntakePrompt';
import { YoureIn } from '@/features/payments/included/YoureIn';
import { Button } from '@/kit/buttons/Button';
import { ButtonStack } from '@/kit/buttons/ButtonStack';
import { Card } from '@/kit/cards/Card';
import { KitTile } from '@/kit/cards/KitTile';
import { AddressLines } from '@/kit/forms/AddressLines';
import { PopIn } from '@/kit/motion/PopIn';
import { Text } from '@/kit/text/Text';

import { BillLine } from '../kit/BillLine';
import { FlowPage } from '../kit/FlowPage';
import { orderHref, shopHref } from '../marketHrefs';
import { useMyMarketOrder } from '../marketReads';
import { isByHand } from '../orders/orderFiles';

interface OrderEndProps {
  communityId: string;
  orderId: string;
  isPaid: boolean;
}

/** After the payment. While it is unconfirmed there is nothing here to pay with. */
export function OrderEnd({ communityId, orderId, isPaid }: OrderEndProps) {
  const router = useRouter();
  const { checkout, market } = useStrings();
  const texts = checkout.order;
  const { data: order } = useMyMarketOrder(communityId, isPaid ? orderId : null);
  const creator = firstName(useMine(communityId)?.creatorName) || market.theCreator;
  const digitalLine = order && isByHand(order.items) ? market.byHand(creator) : texts.isYours;
  const paidLine = order && (order.physical ? texts.parcelComes : digitalLine);
  return (
    <FlowPage
      bar={
        <ButtonStack>
          <Button title={texts.seeOrder} onPress={() => router.replace(orderHref(communityId, orderId))} />
          <Button
            variant="secondary"
            title={texts.keepShopping}
            onPress={() => router.dismissTo(shopHref(communityId))}
          />
        </ButtonStack>
      }
    >
      <View role="status" aria-live="polite" style={styles.head}>
        <PopIn>
          <KitTile icon={isPaid ? 'check' : 'clock'} tone={isPaid ? 'mint' : 'gold'} size={72} round />
        </PopIn>
        <Text role="heading" variant="title" style={styles.centred}>
          {isPaid ? texts.thanks : checkout.waiting}
        </Text>
        <Text variant="purpose" style={styles.centred}>
          {isPaid ? paidLine : checkout.notConfirmed}
        </Text>
      </View>
      {order && isPaid ? (
        <IntakePrompt communityId={communityId} owners={askedFor(order.items)} orderId={orderId} />
      ) : null}
      {order ? (
        <Card style={styles.sums}>
          {order.items.map(({ id, name, variantLabel, quantity }) => (
            <BillLine
              key={id}
              label={[name, variantLabel].filter(Boolean).join(' · ')}
              value={`× ${quantity}`}
            />
          ))}
          {order.totalPaise > 0 ? <BillLine label={texts.youPaid} value={rupees(order.totalPaise)} /> : null}
        </Card>
      ) : null}
      {order?.shippingAddress ? (
        <Card>
          <AddressLines a={order.shippingAddress} />
        </Card>
      ) : null}
      {isPaid ? <YoureIn orderId={orderId} /> : null}
    </FlowPage>
  );
}

const styles = StyleSheet.create({
  head: { alignItems: 'center', gap: 10, paddingTop: 32, paddingBottom: 16, paddingHorizontal: 12 },
  centred: { textAlign: 'center' },
  sums: { gap: 10 },
});
