import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { EventTicket } from '@/contract/event';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { screenReads } from '@/core/api/screenReads';
import { rupees } from '@/core/format/rupees';
import { useStrings } from '@/core/locale/useStrings';
import { eventsKey, ticketKey } from '@/core/queries/events';
import { eventTicketsKey, passesKey } from '@/core/queries/keys';
import { readWhatsOnAgain } from '@/core/queries/whatsOn';
import { useMutation } from '@/core/writes/useMutation';
import { Button } from '@/kit/buttons/Button';
import { ButtonStack } from '@/kit/buttons/ButtonStack';
import { ModalDialog } from '@/kit/dialogs/ModalDialog';
import { showToast } from '@/kit/dialogs/showToast';
import { Text } from '@/kit/text/Text';
import { useNow } from '@/kit/useNow';

import { whenWords } from '../calls/callWords';
import { cancelKind, paidPaise } from './cancelKind';
import { SheetButton } from './SheetButton';

export function CancelTicket({ ticket }: { ticket: EventTicket }) {
  const strings = useStrings();
  const words = strings.events.ticket;
  const client = useQueryClient();
  const [asking, setAsking] = useState(false);
  const kind = cancelKind(ticket, useNow());
  const { id: eventId, communityId, refundUntil } = ticket.event;
  const cancel = useMutation({
    mutationFn: () =>
      answerOf(
        api.POST('/v1/communities/{communityId}/events/{eventId}/tickets/{ticketId}/cancel', {
          params: { path: { communityId, eventId, ticketId: ticket.id } },
        }),
      ),
    onSuccess: (answer) => client.setQueryData(ticketKey(ticket.id), answer),
    onError: (error) => showToast(error, { tone: 'failed' }),
    onSettled: () => {
      setAsking(false);
      screenReads.drop();
      for (const queryKey of [eventTicketsKey, passesKey, eventsKey(communityId)])
        void client.invalidateQueries({ queryKey });
      readWhatsOnAgain(client);
    },
  });
  if (!kind) return null;
  const [title, body] = {
    line: [words.leaveLine, words.cancelLine] as const,
    free: [words.cancel, words.cancelFree] as const,
    refund: [words.cancel, words.cancelRefund(rupees(paidPaise(ticket)))] as const,
    request: [words.askRefund, words.cancelRequest] as const,
  }[kind];
  return (
    <View style={styles.block}>
      <SheetButton title={title} onPress={() => setAsking(true)} />
      {kind === 'refund' && refundUntil && ticket.event.status !== 'cancelled' ? (
        <Text variant="m" style={styles.hint}>
          {words.freeUntil(whenWords(refundUntil, strings))}
        </Text>
      ) : null}
      <ModalDialog open={asking} onClose={() => setAsking(false)} title={words.cancelTitle[kind]} body={body}>
        <ButtonStack>
          <Button variant="danger" title={title} loading={cancel.isPending} onPress={() => cancel.mutate()} />
          <Button variant="quiet" title={words.keep} onPress={() => setAsking(false)} />
        </ButtonStack>
      </ModalDialog>
    </View>
  );
}

const styles = StyleSheet.create({ block: { gap: 8 }, hint: { textAlign: 'center' } });
