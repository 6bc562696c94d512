import { View } from 'react-native';

import type { JoinRequest } from '@/contract/members';
import { useTimely } from '@/core/clock/useTimely';
import { rupees } from '@/core/format/rupees';
import { shortDate } from '@/core/format/shortDate';
import { timeAgo } from '@/core/format/timeAgo';
import { useStrings } from '@/core/locale/useStrings';
import { useHandsOnKeys } from '@/device/window/useHandsOnKeys';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { Icon } from '@/kit/icons/Icon';
import { Tag } from '@/kit/marks/Tag';
import { PersonPhoto } from '@/kit/people/PersonPhoto';
import { Text } from '@/kit/text/Text';

import { deskCard } from '../deskCard';

interface AccessCardProps {
  request: JoinRequest;
  onDecide: (request: JoinRequest, approve: boolean) => void;
}

/** Somebody wants to join a group. */
export function AccessCard({ request, onDecide }: AccessCardProps) {
  const words = useStrings().modq;
  const { groupName, answer, payment, createdAt } = request;
  const name = request.displayName || request.alias;
  const age = useTimely((now) => timeAgo(createdAt, now));
  const card = useHandsOnKeys();
  return (
    <Card ref={card} role="article">
      <View style={deskCard.head}>
        <PersonPhoto name={name} size={32} />
        <Text weight="semibold" numberOfLines={1} style={deskCard.name}>
          {name}
        </Text>
        <Tag tone="line" label={words.accessTag} />
      </View>
      <Text variant="body">{words.wantsIn(groupName)}</Text>
      {answer ? (
        <Text variant="body" tone="meta">
          {answer}
        </Text>
      ) : null}
      {payment ? (
        <View style={deskCard.line}>
          <Icon name="check-circle" size={16} color="primary" />
          <Text variant="m">{words.paymentFound(rupees(payment.totalPaise), shortDate(payment.paidAt))}</Text>
        </View>
      ) : null}
      <Text variant="caption" tone="meta">
        {age}
      </Text>
      <View style={deskCard.buttons}>
        <View style={deskCard.half}>
          <Button
            small
            variant="danger"
            title={words.refuse}
            accessibilityLabel={`${words.refuse}, ${name}`}
            onPress={() => onDecide(request, false)}
          />
        </View>
        <View style={deskCard.half}>
          <Button
            small
            icon="check"
            title={words.accept}
            accessibilityLabel={`${words.accept}, ${name}`}
            onPress={() => onDecide(request, true)}
          />
        </View>
      </View>
    </Card>
  );
}
