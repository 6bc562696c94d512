import { useRouter } from 'expo-router';
import type { LayoutChangeEvent } from 'react-native';

import type { MarketOrder } from '@/contract/marketOrders';
import { rupees } from '@/core/format/rupees';
import { useStrings } from '@/core/locale/useStrings';
import { ActionBar } from '@/kit/buttons/ActionBar';
import { Button, type ButtonProps } from '@/kit/buttons/Button';
import { ButtonRow } from '@/kit/buttons/ButtonRow';

import { productHref, shopHref } from '../marketHrefs';
import type { OrderState } from './orderStateOf';

interface OrderStateBarProps {
  order: MarketOrder;
  state: OrderState;
  creator: string;
  communityId: string;
  bottomInset: number;
  /** Left out where only help is open: to whoever is out of the community, and has nothing to ask the seller. */
  onAsk?: () => void;
  onGetHelp: () => void;
  onLayout?: (event: LayoutChangeEvent) => void;
}

/** The two ways on from an order that has left the normal flow. */
export function OrderStateBar(props: OrderStateBarProps) {
  const { order, state, creator, communityId, bottomInset, onAsk, onGetHelp, onLayout } = props;
  const { ask, state: texts } = useStrings().community.orders;
  const router = useRouter();
  const [item] = order.items;
  const help = { title: texts.getHelp, onPress: onGetHelp };
  const shop = () => router.push(shopHref(communityId));
  const buyAgain = item ? () => router.push(productHref(communityId, item.productId)) : shop;
  const buttons: Record<OrderState, [ButtonProps, ButtonProps]> = {
    declined: [{ kitIcon: 'chat', title: texts.replyTo(creator), onPress: onAsk }, help],
    closed: [help, { title: texts.buyAgain(rupees(order.totalPaise)), onPress: buyAgain }],
    return: [help, { kitIcon: 'chat', title: ask(creator), onPress: onAsk }],
    cancelled: [help, { title: texts.shopAgain, onPress: shop }],
  };
  const [first, second] = buttons[state];
  return (
    <ActionBar bottomInset={bottomInset} onLayout={onLayout}>
      <ButtonRow>
        {onAsk ? <Button variant="secondary" {...first} /> : null}
        <Button {...(onAsk ? second : help)} />
      </ButtonRow>
    </ActionBar>
  );
}
