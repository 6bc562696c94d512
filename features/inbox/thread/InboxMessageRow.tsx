import { StyleSheet, View } from 'react-native';

import { indiaDate } from '@/contract/agreed/indiaDates';
import type { DmMessage } from '@/contract/directMessage';
import { useDay } from '@/core/clock/useTimely';
import { firstName } from '@/core/format/firstName';
import { inIndia } from '@/core/format/inIndia';
import { indiaClock } from '@/core/format/indiaClock';
import { shortDate, timeOf } from '@/core/format/shortDate';
import { useStrings } from '@/core/locale/useStrings';
import { DmBubble, FACE_SIZE } from '@/features/dm/talk/DmBubble';
import type { DmRow } from '@/features/dm/talk/dmRows';
import { refundOf } from '@/features/dm/talk/refundOf';
import { UnderBubble } from '@/features/dm/talk/UnderBubble';
import { Button } from '@/kit/buttons/Button';
import { Note } from '@/kit/cards/Note';
import { EventPill } from '@/kit/marks/EventPill';
import { PersonPhoto } from '@/kit/people/PersonPhoto';
import { useNow } from '@/kit/useNow';

import { topicOf } from '../drafts/autoSend';
import { OpenPriorityCard } from './OpenPriorityCard';

interface InboxMessageRowProps extends DmRow {
  /** Only on the last of the creator's messages that the member has read. */
  seenAt: string | null;
  /** Only on the last of several by a colleague. */
  colleague?: string | null;
  memberPhoto?: string | null;
  memberName: string;
  /** The line that the community's rules put under every reply. */
  footLine?: string | null;
  onAsk: (item: DmMessage) => void;
  /** This is the paid question that waits. */
  openCard: boolean;
  /** Chooses this one, where several wait. */
  onAnswer?: () => void;
  onRefund: (item: DmMessage) => void;
}

/** One message of a thread, with what the creator should know of it. */
export function InboxMessageRow(props: InboxMessageRowProps) {
  const { seenAt, colleague, memberPhoto, memberName, footLine, openCard, onAnswer, onRefund, ...row } =
    props;
  const { isNewest, ...bubble } = row;
  const { item } = bubble;
  const { inbox } = useStrings();
  const { aids } = inbox;
  const topic = topicOf(item);
  const now = useDay();
  const marks = [
    colleague,
    item.autoSent &&
      [aids.aiMeta, aids.sentUnread, topic && aids.autoTopic[topic]].filter(Boolean).join(' · '),
    item.draftedByModel && aids.assisted,
    seenAt && inbox.seenAt(isToday(seenAt, now) ? timeOf(seenAt) : shortDate(seenAt)),
  ].filter(Boolean);
  const isOwn = item.fromMe && !item.deleted;
  const lines = isOwn ? [bubble.runLast && footLine, marks.join(' · ')].filter(Boolean).join('\n') : '';
  return (
    <DmBubble
      {...bubble}
      from={memberName}
      face={<PersonPhoto name={memberName} uri={memberPhoto} size={FACE_SIZE} />}
    >
      {openCard ? (
        <Waiting {...{ item, memberName, onRefund }} />
      ) : item.kind === 'priority' && !item.fromMe ? (
        <>
          <Outcome {...{ item, isNewest }} first={firstName(memberName)} />
          {onAnswer ? (
            <View style={styles.choice}>
              <Button variant="mini" full={false} title={inbox.answerThis} onPress={onAnswer} />
            </View>
          ) : null}
        </>
      ) : lines ? (
        <UnderBubble mine text={lines} />
      ) : null}
    </DmBubble>
  );
}

const isToday = (iso: string, now: number) => new Date(iso).toDateString() === new Date(now).toDateString();

function Waiting({
  item,
  memberName,
  onRefund,
}: Pick<InboxMessageRowProps, 'item' | 'memberName' | 'onRefund'>) {
  return (
    <OpenPriorityCard
      credits={item.creditsSpent}
      startedAt={item.createdAt}
      endsAt={item.replyWindowEndsAt}
      memberName={firstName(memberName)}
      openedAt={useNow()}
      onRefund={() => onRefund(item)}
    />
  );
}

/** What became of a paid question. */
function Outcome({ item, isNewest, first }: { item: DmMessage; isNewest: boolean; first: string }) {
  const strings = useStrings();
  const { communityLines, dm, inbox } = strings;
  const { aids } = inbox;
  const words = communityLines.dm.state;
  const now = useNow();
  const { creditsSpent: credits, replyWindowEndsAt: endsAt } = item;
  const refund = refundOf(item);
  if (refund?.by === 'lapse' && endsAt)
    return (
      <>
        <EventPill
          icon="zap"
          lead={dm.priority(credits)}
          text={inIndia(
            words.replyByWas(indiaClock(endsAt), indiaDate(Date.parse(endsAt)) === indiaDate(now)),
            strings,
          )}
        />
        <EventPill warn icon="refresh" lead={words.lapsedLead} text={words.lapsedBack(credits, first)} />
        {isNewest ? (
          <Note
            kitIcon="info"
            tone="meta"
            style={styles.note}
            text={words.lapsedNote(first, credits, refund.hours)}
          />
        ) : null}
      </>
    );
  if (refund) return <EventPill warn icon="refresh" lead={words.refunded} text={`· ${credits}`} />;
  if (!item.repliedAt) return <EventPill icon="zap" lead={dm.priority(credits)} />;
  return isNewest ? null : (
    <EventPill text={aids.priorityAnswered} strong={aids.creditsCount(credits)} after={aids.areYours} />
  );
}

const styles = StyleSheet.create({ note: { marginHorizontal: 12 }, choice: { alignSelf: 'center' } });
