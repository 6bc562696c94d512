import { useRouter } from 'expo-router';
import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { useIsOutsider } from '@/core/communities/useMyCommunities';
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { ButtonRow } from '@/kit/buttons/ButtonRow';
import { ActionScreen } from '@/kit/page/ActionScreen';
import { Stack } from '@/kit/page/Stack';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';
import { SubTop } from '@/kit/top/SubTop';
import { toHref } from '@/shell/toHref';

import { MyAnswers } from '../cards/MyAnswers';
import { ReceiptCard } from '../cards/ReceiptCard';
import { dayTime } from '../consultTimes';
import { firstName } from '../consultWords';
import { useHere } from '../pieces/useHere';
import { ChatFrame } from './ChatFrame';
import { ChatThread } from './ChatThread';
import type { ChatViewProps } from './ChatViewProps';
import { RateChat } from './RateChat';
import { whyEnded } from './whyEnded';

type View = 'receipt' | 'rate' | 'chat';

/** The chat is over: what it came to, what was said, and how it was. */
export function Ended({ communityId, chat, room, onBack, rateNow }: ChatViewProps & { rateNow: boolean }) {
  const { session, messages } = chat;
  const { rating, startedAt, endReason } = session;
  const [view, setView] = useState<View>(
    !rating && startedAt && (rateNow || endReason === 'member') ? 'rate' : 'receipt',
  );
  const toReceipt = () => setView('receipt');
  if (view === 'chat')
    return <Transcript {...{ communityId, room, messages }} s={session} onBack={toReceipt} />;
  if (view === 'rate') return <RateChat communityId={communityId} s={session} onDone={toReceipt} />;
  return <Receipt {...{ communityId, chat, onBack }} onView={setView} />;
}

type ReceiptProps = Pick<ChatViewProps, 'communityId' | 'chat' | 'onBack'> & { onView: (view: View) => void };

function Receipt({ communityId, chat, onBack, onView }: ReceiptProps) {
  const { c } = useTheme();
  const router = useRouter();
  const words = useStrings().convConsult.chat;
  const { session, receipt, messages } = chat;
  const first = firstName(session.creator.name);
  const isOutsider = useIsOutsider(communityId);
  const why = whyEnded(chat, words);
  const again = () => router.replace(toHref(`/community/${communityId}/consult`));
  return (
    <ActionScreen
      top={<SubTop title={words.receipt} subtitle={dayTime(session.createdAt)} onBack={onBack} />}
      bar={
        <ButtonRow>
          {isOutsider ? null : <Button variant="secondary" title={words.chatAgain} onPress={again} />}
          {messages.length > 0 ? <Button title={words.read} onPress={() => onView('chat')} /> : null}
        </ButtonRow>
      }
    >
      <Stack style={styles.body}>
        <Text role="heading" style={[typeStyle('title'), styles.head, { color: c.ink }]}>
          {session.startedAt ? words.talkedWith(first) : words.over}
        </Text>
        {why ? <Text style={[typeStyle('body'), styles.head, { color: c.ink2 }]}>{why}</Text> : null}
        <ReceiptCard communityId={communityId} session={session} />
        {session.intakeAnswerId ? (
          <MyAnswers filesOnly communityId={communityId} answerId={session.intakeAnswerId} />
        ) : null}
        {receipt ? (
          <Text style={[typeStyle('meta'), styles.centre, { color: c.meta }]}>
            {words.balanceLeft(receipt.balanceCredits)}
          </Text>
        ) : null}
        {receipt ? (
          <Button variant="ghost" kitIcon="star" title={words.rate} onPress={() => onView('rate')} />
        ) : null}
      </Stack>
    </ActionScreen>
  );
}

type TranscriptProps = Pick<ChatViewProps, 'communityId' | 'room' | 'onBack'> & {
  s: ChatViewProps['chat']['session'];
  messages: ChatViewProps['chat']['messages'];
};

function Transcript({ communityId, room, s, messages, onBack }: TranscriptProps) {
  const words = useStrings().nicheA.consult;
  const here = useHere(communityId);
  return (
    <ChatFrame other={s.creator} subtitle={words.paidChatIn(here?.name ?? '')} onBack={onBack}>
      <ChatThread messages={messages} room={room} other={s.creator} />
    </ChatFrame>
  );
}

const styles = StyleSheet.create({
  body: { paddingTop: 16 },
  head: { marginBottom: 4, marginHorizontal: 4 },
  centre: { textAlign: 'center' },
});
