import { StyleSheet, View } from 'react-native';

import type { SupportTicket } from '@/contract/help';
import { useStrings } from '@/core/locale/useStrings';
import { MessageRow } from '@/features/help/thread/MessageRow';
import { nameOf } from '@/features/moderation/nameOf';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { TextField } from '@/kit/fields/TextField';
import { Tag } from '@/kit/marks/Tag';
import { PersonPhoto } from '@/kit/people/PersonPhoto';
import { Text } from '@/kit/text/Text';
import { useTheme } from '@/kit/theme/useTheme';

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

/** Somebody needs help with an order: what they last heard, and what they say. */
export function OrderTicketCard(props: OrderTicketCardProps) {
  const { ticket, draft, onDraft, onReply, onRefund, onResolve } = props;
  const { c } = useTheme();
  const words = useStrings().modq;
  const name = nameOf(ticket.requester);
  const isWritten = draft.trim() !== '';
  const number = ticket.order?.number;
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
      {ticket.latest ? (
        <View style={[styles.said, { backgroundColor: c.inset }]}>
          {ticket.latest.map((m) => (
            <MessageRow
              key={m.id}
              row={{ m, mine: m.authorKind !== ticket.kind, author: m.authorName ?? name }}
            />
          ))}
        </View>
      ) : null}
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

const styles = StyleSheet.create({ said: { gap: 8, padding: 8, borderRadius: 16 } });
