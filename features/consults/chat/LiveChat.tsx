import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { announce } from '@/device/announce';
import { Button } from '@/kit/buttons/Button';
import { lateSheet } from '@/kit/sheet/lateSheet';

import { clock } from '../consultTimes';
import { firstName } from '../consultWords';
import { MeterBanner } from '../pieces/MeterBanner';
import { ChatComposer } from './ChatComposer';
import { ChatFrame } from './ChatFrame';
import { ChatThread } from './ChatThread';
import type { ChatViewProps } from './ChatViewProps';
import { memberWordsKey } from './firstWords';
import { meterOf } from './meter';
import { OpenQuestions } from './OpenQuestions';
import { useEndChat } from './useEndChat';
import { useSinceRead } from './useSinceRead';

const TopUp = lateSheet(async () => (await import('./TopUp')).TopUp);

/** Whoever ends the chat then wants nothing but the free time. */
const LAST_FREE_SECONDS = 20;

/** The running chat, as the member sees it. `begins`: they have waited for it on this page, and may write at once. */
export function LiveChat({ communityId, chat, room, readAt, onBack, begins }: LiveChatProps) {
  const words = useStrings().convConsult.chat;
  const end = useEndChat(room, () => {
    const { freeLeft } = meterOf(chat, Date.now() - readAt);
    return freeLeft > 0 && freeLeft <= LAST_FREE_SECONDS;
  });
  const { session, messages } = chat;
  const first = firstName(session.creator.name);
  const hasBegun = session.startedAt !== null;
  const sayHello = useEffectEvent(() => announce(words.isHere(first)));
  useEffect(() => {
    if (begins && hasBegun) sayHello();
  }, [begins, hasBegun]);
  return (
    <ChatFrame
      other={session.creator}
      subtitle={words.paid}
      onBack={onBack}
      right={
        <Button variant="mini" miniTone="w" title={words.end} loading={room.step.isPending} onPress={end} />
      }
    >
      <Meter {...{ communityId, chat, readAt }} onEnd={() => room.step.mutate('end')} />
      <View style={styles.prompt}>
        <OpenQuestions communityId={communityId} />
      </View>
      <ChatThread messages={messages} room={room} other={session.creator} />
      <ChatComposer
        communityId={communityId}
        sessionId={session.id}
        draftKey={memberWordsKey(communityId)}
        first={first}
        say={room.say}
        focusNonce={begins ? 1 : undefined}
      />
    </ChatFrame>
  );
}

type LiveChatProps = ChatViewProps & { begins: boolean };

type MeterProps = Pick<ChatViewProps, 'communityId' | 'chat' | 'readAt'> & { onEnd: () => void };

/** Drawn anew each second, so it stands by itself. */
function Meter({ communityId, chat, readAt, onEnd }: MeterProps) {
  const words = useStrings().convConsult.chat;
  const { seconds, freeLeft, secondsLeft, low, value } = meterOf(chat, useSinceRead(readAt));
  // The sheet keeps the time at which it was opened.
  const [openedAt, setOpenedAt] = useState<number | null>(null);
  const sayItRunsOut = useEffectEvent(() => announce(words.left(clock(secondsLeft))));
  useEffect(() => {
    if (low) sayItRunsOut();
  }, [low]);
  const { startedAt, creator } = chat.session;
  if (!startedAt)
    return (
      <View style={styles.meter}>
        <MeterBanner time={clock(0)} line={words.notCome(firstName(creator.name))} value={0} />
      </View>
    );
  return (
    <View style={styles.meter}>
      <MeterBanner
        time={clock(seconds)}
        line={
          freeLeft > 0 && !low
            ? words.freeLeft(clock(freeLeft))
            : words.left(secondsLeft === Infinity ? '∞' : clock(secondsLeft))
        }
        low={low}
        value={value}
        right={
          low ? (
            <Button
              variant="mini"
              miniTone="p"
              title={words.credits}
              onPress={() => setOpenedAt(secondsLeft)}
            />
          ) : undefined
        }
      />
      <TopUp
        open={openedAt !== null}
        communityId={communityId}
        s={chat.session}
        seconds={openedAt ?? 0}
        onClose={() => setOpenedAt(null)}
        onEnd={onEnd}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  meter: { paddingTop: 10, paddingHorizontal: 12 },
  prompt: { paddingHorizontal: 12 },
});
