/*
 * Shows the team one consult chat, with a different screen for each session status: a request to
 * accept or decline, a running talk, a chat that was not held, and a finished one with its bill.
 * StaffChat does nothing but choose; the screens take the same props and act through the room's
 * step and say, or through the accept mutation. They hold no copy of the status, so a change in
 * the session is what moves the team from one screen to the next. Member name, intake answers and
 * early messages come from small helpers that several screens share.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { isKeptForMember } from '@/contract/agreed/waits';
import { platformTime } from '@/core/clock/platformTime';
import { rupees } from '@/core/format/rupees';
import { useStrings } from '@/core/locale/useStrings';
import { confirmAction } from '@/core/overlays/confirmAction';
import { Button } from '@/kit/buttons/Button';
import { ButtonRow } from '@/kit/buttons/ButtonRow';
import { Card } from '@/kit/cards/Card';
import { WhoAmI } from '@/kit/cards/Thread';
import { useKeyboardOpen } from '@/kit/layout/useKeyboardOpen';
import { ActionScreen } from '@/kit/page/ActionScreen';
import { Screen } from '@/kit/page/Screen';
import { Stack } from '@/kit/page/Stack';
import { PersonPhoto } from '@/kit/people/PersonPhoto';
import { EmptyState } from '@/kit/states/EmptyState';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';
import { SubTop } from '@/kit/top/SubTop';
import { publicAssetUrl } from '@/media/publicAssetUrl';

import { chatMinutes } from '../billing';
import { Stars } from '../cards/Stars';
import { clock, dayTime } from '../consultTimes';
import { firstName } from '../consultWords';
import { BillLine, BillTotal } from '../pieces/bill';
import { MeterBanner } from '../pieces/MeterBanner';
import { WhoWaits } from '../queue/LiveChats';
import { useAccept } from '../queue/useAccept';
import { AnswersCard } from './AnswersCard';
import { ChatComposer } from './ChatComposer';
import { ChatFrame } from './ChatFrame';
import { ChatThread, Said } from './ChatThread';
import type { ChatViewProps } from './ChatViewProps';
import { meterOf } from './meter';
import { TimeToAnswer } from './TimeToAnswer';
import { adviserWordsKey, UnsentWords } from './UnsentWords';
import { useEndChat } from './useEndChat';
import { useSinceRead } from './useSinceRead';
import { whyEnded } from './whyEnded';

/**
 * Falls back to the alias when the member has no name, so the short form in first may be taken
 * from an alias too.
 */
const memberOf = ({ session: { member } }: ChatViewProps['chat']) => {
  const name = member.name ?? member.alias;
  return { name, avatarKey: member.avatarKey, first: firstName(name) };
};

/** One chat, as the team sees it. */
export function StaffChat(props: ChatViewProps) {
  // There is no default case: a status added to the session type needs its own case here, or
  // nothing is returned for it.
  switch (props.chat.session.status) {
    case 'requested':
      return <Request {...props} />;
    case 'active':
      return <Talk {...props} />;
    case 'cancelled':
      return <NotHeld {...props} />;
    case 'ended':
      return <Held {...props} />;
  }
}

/**
 * The optional tight flag is set by the running talk, where the answers share the space with the
 * thread.
 */
type AnswersProps = Pick<ChatViewProps, 'communityId' | 'chat'> & { tight?: boolean };

function Answers({ communityId, chat, tight }: AnswersProps) {
  const { intakeAnswerId, createdAt: askedAt } = chat.session;
  // A member can come without an intake answer; then there is no card at all. The session's
  // creation time is handed on as the moment the questions belong to.
  if (!intakeAnswerId) return null;
  const { first } = memberOf(chat);
  return <AnswersCard {...{ communityId, first, askedAt, tight }} answerId={intakeAnswerId} />;
}

/** What a member wrote to a chat that has not begun. */
function Asked({ chat }: Pick<ChatViewProps, 'chat'>) {
  const { name, avatarKey } = memberOf(chat);
  return chat.messages.map((message) => (
    <WhoAmI key={message.id} name={name} photo={publicAssetUrl(avatarKey)}>
      <Said message={message} />
    </WhoAmI>
  ));
}

/**
 * Accepting and declining are two separate mutations, so each button shows its own progress.
 * Accepting goes out on the press, while declining asks first.
 */
function Request({ communityId, chat, room, readAt, onBack }: ChatViewProps) {
  const { c } = useTheme();
  const {
    convConsult,
    nicheA: { consultManage },
  } = useStrings();
  const words = convConsult.chat;
  const { name, avatarKey, first } = memberOf(chat);
  const accept = useAccept(communityId, true);
  const turnAway = () =>
    confirmAction({
      title: words.declineAsk(first),
      message: words.declineBody,
      confirmLabel: words.decline,
      cancelLabel: words.back,
      // The step is sent from the confirmation, so closing the dialog with the other button leaves
      // the request as it was.
      onConfirm: () => room.step.mutate('cancel'),
    });
  return (
    <ActionScreen
      top={<SubTop title={name} subtitle={words.paid} onBack={onBack} />}
      bar={
        <ButtonRow>
          <Button
            variant="secondary"
            title={words.decline}
            loading={room.step.isPending}
            onPress={turnAway}
          />
          <Button
            title={consultManage.accept}
            loading={accept.isPending}
            onPress={() => accept.mutate(chat.session.id)}
          />
        </ButtonRow>
      }
    >
      <Stack style={styles.body}>
        <Card style={styles.who}>
          <PersonPhoto name={name} uri={publicAssetUrl(avatarKey)} size={72} />
          <Text role="heading" style={[typeStyle('title'), styles.centre, { color: c.ink }]}>
            {words.wantsToChat(name)}
          </Text>
          <TimeToAnswer chat={chat} readAt={readAt} />
        </Card>
        <Answers communityId={communityId} chat={chat} />
        <Asked chat={chat} />
      </Stack>
    </ActionScreen>
  );
}

/**
 * Keeps the meter above the thread and folds the answers away while the keyboard is open, which
 * leaves the height to the messages. The composer appears once startedAt is set; until then an
 * active chat can be read and ended, but not written in from here. Its draft key is built from the
 * session id, so drafts of two chats stay apart, and the same key lets the unsent words be found
 * after the end.
 */
function Talk({ communityId, chat, room, readAt, onBack }: ChatViewProps) {
  const words = useStrings().convConsult.chat;
  const end = useEndChat(room);
  const isTyping = useKeyboardOpen();
  const member = memberOf(chat);
  return (
    <ChatFrame
      other={member}
      subtitle={words.paid}
      onBack={onBack}
      right={
        <Button variant="mini" miniTone="w" title={words.end} loading={room.step.isPending} onPress={end} />
      }
    >
      <View style={styles.above}>
        <Meter chat={chat} readAt={readAt} />
        {isTyping ? null : <Answers tight communityId={communityId} chat={chat} />}
      </View>
      <ChatThread messages={chat.messages} room={room} other={member} />
      {chat.session.startedAt ? (
        <ChatComposer
          communityId={communityId}
          sessionId={chat.session.id}
          draftKey={adviserWordsKey(chat.session.id)}
          first={member.first}
          say={room.say}
        />
      ) : null}
    </ChatFrame>
  );
}

/**
 * Draws the banner for three situations, checked in this order: the talk has not started, the time
 * is running low, or it runs normally.
 */
function Meter({ chat, readAt }: Pick<ChatViewProps, 'chat' | 'readAt'>) {
  const words = useStrings().convConsult.chat;
  const { startedAt, freeSeconds, earnedPaise = 0 } = chat.session;
  // Worked out ahead of the early returns because useSinceRead is a hook and must run on every
  // render. The seconds since readAt let the figures move on between two readings of the chat.
  const { seconds, freeLeft, secondsLeft, low, value } = meterOf(chat, useSinceRead(readAt));
  // An active session without a start means the member is not there yet, so the clock stands at
  // zero and the bar is empty.
  if (!startedAt) return <MeterBanner time={clock(0)} line={words.notCome(memberOf(chat).first)} value={0} />;
  // Low time goes before earnings: the line then tells what is left, while the clock still shows
  // the time used.
  if (low)
    return <MeterBanner low time={clock(seconds)} line={words.left(clock(secondsLeft))} value={value} />;
  // During the free part the bar fills as that part is used up: with freeSeconds 180 and freeLeft
  // 45 it stands at 1 - 45 / 180 = 0.75. Once freeLeft is 0 the bar stays full and nothing is
  // divided. The line turns from free to the earned sum as soon as earnedPaise is above zero.
  return (
    <MeterBanner
      time={clock(seconds)}
      line={earnedPaise > 0 ? words.earned(rupees(earnedPaise)) : words.free}
      value={freeLeft > 0 ? 1 - freeLeft / freeSeconds : 1}
    />
  );
}

/**
 * The member's messages are repeated here for the end reasons 'unanswered' and 'not_come'. Any
 * other reason leaves them out, and a missing one becomes an empty string that matches neither.
 */
function NotHeld({ communityId, chat, onBack }: ChatViewProps) {
  const words = useStrings().convConsult.chat;
  const { name, first } = memberOf(chat);
  return (
    <Screen bar={<SubTop title={name} onBack={onBack} />}>
      <Stack style={styles.body}>
        <WhoWaits communityId={communityId} />
        <EmptyState
          kitIcon="clock"
          title={words.over}
          body={words.overBody(first)}
          action={words.back}
          onAction={onBack}
        />
        {['unanswered', 'not_come'].includes(chat.session.endReason ?? '') ? <Asked chat={chat} /> : null}
      </Stack>
    </Screen>
  );
}

/**
 * Has two faces on one route: the summary, and the thread opened from it. Back in the thread
 * returns to the summary, and back in the summary leaves the chat.
 */
function Held({ communityId, chat, room, onBack }: ChatViewProps) {
  const { c } = useTheme();
  const { convConsult, consult } = useStrings();
  const words = convConsult.chat;
  const [isReading, setReading] = useState(false);
  // Decided once, when the screen mounts, so the thread does not change its mind about this while
  // somebody is reading, even if the clock passes the limit.
  const [isKept] = useState(() => isKeptForMember(chat.session.endedAt, platformTime()));
  const member = memberOf(chat);
  // May come out empty, in which case the summary goes straight from its heading to the bill.
  const why = whyEnded(chat, words);
  const { session, messages } = chat;
  const { rating, billedMinutes, billedCredits, refundedCredits, creditsPerMinute } = session;
  // This return has to stay below the hooks above, since React needs them in the same order
  // whichever face is shown.
  if (isReading)
    return (
      <ChatFrame other={member} subtitle={dayTime(session.createdAt)} onBack={() => setReading(false)}>
        <ChatThread messages={messages} room={room} other={member} isKept={isKept} />
      </ChatFrame>
    );
  // Without messages there is no button to read them. An ended session may also lack a start, and
  // then the heading says it is over instead of counting minutes. The refund line needs an amount
  // above zero, and missing earnings count as 0. Under the stars stands the note, a plain "rated"
  // line if the note is null, or the words for no rating.
  return (
    <ActionScreen
      top={<SubTop title={member.name} subtitle={dayTime(session.createdAt)} onBack={onBack} />}
      bar={messages.length > 0 ? <Button title={words.read} onPress={() => setReading(true)} /> : undefined}
    >
      <Stack style={styles.body}>
        <WhoWaits communityId={communityId} />
        <Text role="heading" style={[typeStyle('title'), styles.head, { color: c.ink }]}>
          {session.startedAt ? words.ended(chatMinutes(session)) : words.over}
        </Text>
        {why ? <Text style={[typeStyle('body'), styles.head, { color: c.ink2 }]}>{why}</Text> : null}
        <Card>
          <BillLine
            label={consult.receipt.billed(billedMinutes, creditsPerMinute)}
            value={consult.receipt.credits(billedCredits)}
          />
          {refundedCredits > 0 ? (
            <BillLine label={consult.receipt.refunded} value={consult.receipt.credits(refundedCredits)} />
          ) : null}
          <BillTotal label={consult.receipt.earned} value={rupees(session.earnedPaise ?? 0)} />
        </Card>
        <UnsentWords communityId={communityId} session={session} first={member.first} />
        <Card style={styles.who}>
          <Stars value={rating?.stars ?? null} />
          <Text style={[typeStyle('meta'), styles.centre, { color: c.meta }]}>
            {rating ? (rating.note ?? words.rated(member.first)) : words.noRating}
          </Text>
        </Card>
        <Answers communityId={communityId} chat={chat} />
      </Stack>
    </ActionScreen>
  );
}

const styles = StyleSheet.create({
  body: { paddingTop: 16 },
  above: { gap: 8, paddingTop: 10, paddingHorizontal: 12 },
  who: { alignItems: 'center', paddingVertical: 22, gap: 12 },
  head: { marginBottom: 4, marginHorizontal: 4 },
  centre: { textAlign: 'center' },
});
