/*
 * Lets the member rate a chat with stars, a note and a choice about their name, and sends that as
 * one mutation. The fields start from the rating the session already carries, so the same form
 * serves a first rating and a change. Putting it off passes through the leave guard, while a
 * successful send updates the shown session, releases the guard and then closes.
 */
import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { StyleSheet } from 'react-native';

import type { ConsultSession } from '@/contract/consults';
import { useStrings } from '@/core/locale/useStrings';
import { useMutation } from '@/core/writes/useMutation';
import { Button } from '@/kit/buttons/Button';
import { ButtonRow } from '@/kit/buttons/ButtonRow';
import { Card } from '@/kit/cards/Card';
import { StarPicker } from '@/kit/choices/StarPicker';
import { Toggle } from '@/kit/choices/Toggle';
import { showToast } from '@/kit/dialogs/showToast';
import { FormCard } from '@/kit/fields/FormCard';
import { FormRow } from '@/kit/fields/FormRow';
import { RowInput } from '@/kit/fields/RowInput';
import { useLeaveGuard } from '@/kit/layout/useLeaveGuard';
import { ActionScreen } from '@/kit/page/ActionScreen';
import { Stack } from '@/kit/page/Stack';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';
import { SubTop } from '@/kit/top/SubTop';

import { firstName } from '../consultWords';
import { CreatorPhoto } from '../pieces/CreatorPhoto';
import { rateChat, showSession } from './consultChat';

interface RateChatProps {
  communityId: string;
  s: ConsultSession;
  onDone: () => void;
}

/** Stars, a few words, and whether they stand under the member's name. */
export function RateChat({ communityId, s, onDone }: RateChatProps) {
  const { c } = useTheme();
  const { convConsult, consult } = useStrings();
  const words = convConsult.chat;
  const client = useQueryClient();
  // Zero stands for no stars chosen yet and keeps the send button disabled. These initial values
  // are read on the first render, so a session that changes later does not overwrite what is being
  // typed.
  const [stars, setStars] = useState(s.rating?.stars ?? 0);
  const [note, setNote] = useState(s.rating?.note ?? '');
  const [showName, setShowName] = useState(s.rating?.showName ?? false);
  // The note is trimmed here as it is on sending, so adding spaces at its end does not count as a
  // change.
  const guard = useLeaveGuard([stars, note.trim()]);
  // Both the back arrow and the later button come through here, so neither skips the guard.
  const later = () => guard.leave(onDone);
  const send = useMutation({
    // A note of nothing but spaces is sent as null, and " Good " goes out as "Good". The rating is
    // sent with publish set to true; showName decides separately about the name.
    mutationFn: () =>
      rateChat(communityId, s.id, { stars, note: note.trim() || null, publish: true, showName }),
    async onSuccess(session) {
      // Awaited first, so the session with its new rating is in place before the form thanks the
      // member and closes.
      await showSession(client, communityId, session);
      showToast(consult.receipt.thanks, { icon: 'check' });
      // The stars and note still differ from their starting values at this point, so the guard is
      // released before onDone leaves the form.
      guard.release();
      onDone();
    },
    // A failed send leaves the form open with its fields untouched, ready for another press.
    onError: (error) => showToast(error, { tone: 'failed' }),
  });
  return (
    <ActionScreen
      top={<SubTop title={words.receipt} onBack={later} />}
      bar={
        <ButtonRow>
          <Button variant="secondary" title={words.later} onPress={later} />
          <Button
            title={words.sendRating}
            disabled={stars === 0}
            loading={send.isPending}
            onPress={() => send.mutate()}
          />
        </ButtonRow>
      }
    >
      <Stack style={styles.body}>
        <Card style={styles.card}>
          <CreatorPhoto creator={s.creator} size={64} />
          <Text role="heading" style={[typeStyle('title'), styles.centre, { color: c.ink }]}>
            {words.rateTitle(firstName(s.creator.name))}
          </Text>
          <StarPicker value={stars} onRate={setStars} />
        </Card>
        <FormCard>
          <RowInput
            label={words.rateNote}
            placeholder={words.rateNotePlaceholder}
            value={note}
            onChangeText={setNote}
            maxLength={1000}
            multiline
          />
          <FormRow
            label={words.showName}
            value={words.showNameMeta(firstName(s.creator.name))}
            trailing={
              <Toggle value={showName} onValueChange={setShowName} accessibilityLabel={words.showName} />
            }
          />
        </FormCard>
      </Stack>
    </ActionScreen>
  );
}

const styles = StyleSheet.create({
  body: { paddingTop: 16 },
  card: { alignItems: 'center', paddingVertical: 24, gap: 14 },
  centre: { textAlign: 'center' },
});
