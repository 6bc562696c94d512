/*
 * Draws one held post as a card: who wrote it and where, the post with the found passages marked,
 * the reason, and the buttons. The item comes in with the props for the buttons, which are handed
 * on untouched except for the writer's short name, worked out here. A post that is there but has
 * no words gets no text part; where the post itself is absent, the kind of the subject stands in
 * for it.
 */
import type { HeldItem } from '@/contract/moderation';
import { useTimely } from '@/core/clock/useTimely';
import { firstName } from '@/core/format/firstName';
import { timeAgo } from '@/core/format/timeAgo';
import { useStrings } from '@/core/locale/useStrings';
import { useHandsOnKeys } from '@/device/window/useHandsOnKeys';
import { decisionReasonText } from '@/features/moderation/decisionReasonText';
import { PostWho } from '@/features/moderation/member/PostWho';
import { nameOf } from '@/features/moderation/nameOf';
import { PostAsSent } from '@/features/posts/card/PostAsSent';
import { Card } from '@/kit/cards/Card';
import { Post } from '@/kit/cards/Post';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { font } from '@/kit/theme/font';
import { useTheme } from '@/kit/theme/useTheme';

import { hitsOf } from './alike';
import { QueueCardRest, type QueueCardRestProps } from './QueueCardRest';

/**
 * The short name is left out because the card derives it from the member and passes it on itself.
 */
interface HeldCardProps extends Omit<QueueCardRestProps, 'first'> {
  groupName?: string;
}

/** A post that waits for the team, with what held it. */
export function HeldCard({ groupName, ...rest }: HeldCardProps) {
  const { c } = useTheme();
  const {
    manageTab: { held },
    modq,
  } = useStrings();
  const { decision, message, member } = rest.item;
  const byModel = decision.decidedBy === 'model';
  // Without a message the age counts from the decision instead.
  const age = useTimely((now) => timeAgo(message?.createdAt ?? decision.createdAt, now));
  const card = useHandsOnKeys();
  // Filtering drops a missing group name, so that no separator stands alone.
  const meta = [groupName, age].filter(Boolean).join(' · ');
  return (
    <Card ref={card} kind="bare" role="article">
      <Post
        who={
          <PostWho
            name={nameOf(member)}
            meta={meta}
            tag={{ label: byModel ? held.noteAiCheck : held.noteRule, tone: byModel ? 'soft' : 'gold' }}
          />
        }
      >
        <PostAsSent post={message}>
          {message && !message.body ? null : <MarkedBody item={rest.item} />}
        </PostAsSent>
        <Text style={[typeStyle('meta'), { color: c.meta }]}>
          {decisionReasonText(decision.reason, modq)}
        </Text>
        <QueueCardRest {...rest} first={firstName(member?.displayName) || nameOf(member)} />
      </Post>
    </Card>
  );
}

/** The post's words; what was found in them stands out. */
function MarkedBody({ item: { decision, message } }: { item: HeldItem }) {
  const { c } = useTheme();
  const body = message?.body ?? decision.subjectKind;
  const parts: { text: string; found: boolean }[] = [];
  let at = 0;
  for (const { start, end } of message?.body ? hitsOf(decision) : []) {
    // Hits come sorted by start. One that begins inside the last marked passage is skipped, or its
    // text would appear twice: after 2–9, a hit at 5–12 is left out and the next plain part starts
    // at 9. Empty ranges are skipped as well.
    if (start < at || end <= start) continue;
    parts.push({ text: body.slice(at, start), found: false }, { text: body.slice(start, end), found: true });
    at = end;
  }
  // The rest after the last mark; with no hits this is the whole text.
  parts.push({ text: body.slice(at), found: false });
  return (
    <Text variant="body">
      {parts.map(({ text, found }, index) =>
        found ? (
          <Text
            key={index}
            variant="body"
            style={{ fontFamily: font.rn.semibold, color: c.red.ink, backgroundColor: c.red.tint }}
          >
            {text}
          </Text>
        ) : (
          text
        ),
      )}
    </Text>
  );
}
