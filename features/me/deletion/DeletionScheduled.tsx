/*
 * Shows the date on which an account goes and offers a button that contests the deletion with the
 * token from the notice. One mutation drives both halves of the screen: until it succeeds, the bar
 * sends the request and a card shows the date; afterwards the bar only closes and a note takes the
 * place of the card. A failure is shown below and leaves the button where it is, so the person can
 * try again.
 */
import { StyleSheet, View } from 'react-native';

import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { useErrorText } from '@/core/api/useErrorText';
import { shortDate } from '@/core/format/shortDate';
import { useStrings } from '@/core/locale/useStrings';
import type { DeletionNotice } from '@/core/session/sessionNotices';
import { useMutation } from '@/core/writes/useMutation';
import { ActionScreen } from '@/kit/page/ActionScreen';
import { Blocks } from '@/kit/page/Blocks';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { KitTile } from '@/kit/cards/KitTile';
import { Note } from '@/kit/cards/Note';
import { SubTop } from '@/kit/top/SubTop';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

/** When the account goes, and the one way to stop it. */
export function DeletionScheduled({
  purgeAfter,
  contestToken,
  onClose,
}: DeletionNotice & { onClose: () => void }) {
  const { c } = useTheme();
  const { deletionScheduled: texts, common } = useStrings();
  const explain = useErrorText();
  // A refused request has to end up in error and not in isSuccess, which works because answerOf
  // throws when there is no good answer, as planDeletion relies on too. The token is all that the
  // body carries.
  const { mutate, isPending, isSuccess, error } = useMutation({
    mutationFn: () => answerOf(api.POST('/v1/account-deletion/contest', { body: { contestToken } })),
  });
  // The back arrow and the done button both call onClose, which sends nothing by itself, so
  // leaving before the contest keeps the deletion as it was planned.
  return (
    <ActionScreen
      top={<SubTop line={false} onBack={onClose} />}
      bar={
        isSuccess ? (
          <Button title={common.done} onPress={onClose} />
        ) : (
          <Button title={texts.contest} loading={isPending} onPress={() => mutate()} />
        )
      }
    >
      <Blocks>
        <View style={styles.head}>
          <KitTile icon="timer" tone="red" size={52} />
          <View style={styles.words}>
            <Text role="heading" style={[typeStyle('title'), { color: c.ink }]}>
              {texts.title}
            </Text>
            <Text style={[typeStyle('body'), { color: c.ink2 }]}>{texts.body}</Text>
          </View>
        </View>
        {isSuccess ? (
          <Note kitIcon="check" tone="mint" title={texts.contestedTitle} text={texts.contested} />
        ) : (
          <Card>
            <Text style={[typeStyle('meta'), { color: c.meta }]}>{texts.goesOn}</Text>
            <Text variant="t20">{shortDate(purgeAfter)}</Text>
          </Card>
        )}
        {error ? <Note kitIcon="info" tone="red" text={explain(error)} /> : null}
      </Blocks>
    </ActionScreen>
  );
}

/**
 * The zero minWidth lets the words shrink beside the tile and wrap, where a long word could
 * otherwise widen the row on the web.
 */
const styles = StyleSheet.create({
  head: { flexDirection: 'row', gap: 12, paddingVertical: 10 },
  words: { flex: 1, minWidth: 0, gap: 6 },
});
