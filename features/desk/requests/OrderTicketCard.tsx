import { View } from 'react-native';

import type { SupportTicket } from '@/contract/help';
import { useTimely } from '@/core/clock/useTimely';
import { timeAgo } from '@/core/format/timeAgo';
import { useStrings } from '@/core/locale/useStrings';
import { nameOf } from '@/features/moderation/nameOf';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { TextField } from '@/kit/fields/TextField';
import { Tag } from '@/kit/marks/Tag';
import { PersonPhoto } from '@/kit/people/PersonPhoto';
import { Text } from '@/kit/text/Text';

import { deskCard } from '../deskCard';

export interface OrderTicketCardProps {
  ticket: SupportTicket;
  /** The reply as it is typed; the desk keeps it. */
  draft: string;
  onDraft: (ticket: SupportTicket, text: string) => void;
  /** Settles the request as well, when asked to. */
  onReply: (ticket: SupportTicket, resolves: boolean) => void;
  onRefund: (ticket: SupportTicket) => void;
  onResolve: (ticket: SupportTicket) => void;
}

/** Somebody needs help with an order. */
export function OrderTicketCard(props: OrderTicketCardProps) {
  const { ticket, draft, onDraft, onReply, onRefund, onResolve } = props;
  const words = useStrings().modq;
  const name = nameOf(ticket.requester);
  const isWritten = draft.trim() !== '';
  const number = ticket.order?.number;
  const age = useTimely((now) => timeAgo(ticket.createdAt, now));
  return (
    <Card role="article">
      <View style={deskCard.head}>
        <PersonPhoto name={name} size={32} />
        <Text weight="semibold" numberOfLines={1} style={deskCard.name}>
          {name}
        </Text>
        <Tag tone="line" label={number ? words.orderNumber(number) : words.orderTag} />
      </View>
      <Text variant="body">{ticket.subject}</Text>
      <Text variant="caption" tone="meta">
        {age}
      </Text>
      <TextField
        multiline
        aria-label={words.replyTo(name)}
        placeholder={words.replyTo(name)}
        value={draft}
        onChangeText={(text) => onDraft(ticket, text)}
      />
      <View style={[deskCard.buttons, { flexWrap: 'wrap' }]}>
        <Button
          variant="mini"
          miniTone="p"
          title={words.reply}
          disabled={!isWritten}
          onPress={() => onReply(ticket, false)}
        />
        <Button
          variant="mini"
          miniTone="soft"
          title={words.resolve}
          onPress={() => (isWritten ? onReply(ticket, true) : onResolve(ticket))}
        />
        {ticket.orderId ? (
          <Button variant="mini" miniTone="d" title={words.refund} onPress={() => onRefund(ticket)} />
        ) : null}
      </View>
    </Card>
  );
}
