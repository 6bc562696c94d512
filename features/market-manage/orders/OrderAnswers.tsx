import { View } from 'react-native';

import type { SellerOrder } from '@/contract/marketOrders';
import { lazyPart } from '@/core/boot/lazyPart';
import { useStrings } from '@/core/locale/useStrings';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Text } from '@/kit/text/Text';

const Answers = lazyPart(
  async () => (await import('@/features/consults/cards/IntakeAnswersCard')).IntakeAnswersCard,
);

interface OrderAnswersProps {
  communityId: string;
  order: SellerOrder;
  /** Without an answer it can't be packed yet. */
  isAwaited: boolean;
}

/** What the buyer was asked for the things in an order: the name to print, the size. */
export function OrderAnswers({ communityId, order: { answers = [] }, isAwaited }: OrderAnswersProps) {
  const texts = useStrings().community.sell.order;
  return answers
    .filter(({ answerId }) => answerId || isAwaited)
    .map(({ productId, name, answerId }) => (
      <View key={productId}>
        <SectionLabel text={texts.answers(name)} />
        {answerId ? (
          <Answers communityId={communityId} answerId={answerId} />
        ) : (
          <Text tone="muted">{texts.notAnswered}</Text>
        )}
      </View>
    ));
}
