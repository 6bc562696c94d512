import { useRouter } from 'expo-router';
import { useRef } from 'react';

import { useTimely } from '@/core/clock/useTimely';
import { useStrings } from '@/core/locale/useStrings';
import { newRequestHref } from '@/features/help/helpWays';
import { Button } from '@/kit/buttons/Button';
import { Note } from '@/kit/cards/Note';

import type { TimelineHandle } from '../TimelinePlayer';
import { Work } from '../Work';
import {
  Asked,
  FeedbackFrame,
  type FeedbackProps,
  Headline,
  isBack,
  Notes,
  Points,
  SentWords,
} from './pieces';

const DAY_MS = 86_400_000;

/** Sent work as its sender sees it, and what came back with it. */
export function Feedback(page: FeedbackProps) {
  const { d, communityId } = page;
  const router = useRouter();
  const words = useStrings().tasks;
  const player = useRef<TimelineHandle>(null);
  const isOld = useTimely((now) => now > Date.parse(d.createdAt) + 3 * DAY_MS);
  const goesUnanswered = isOld && d.paidReview && !isBack(d);
  return (
    <FeedbackFrame {...page}>
      <Note
        kitIcon={isBack(d) ? 'check' : 'clock'}
        tone={d.status === 'returned' ? 'mint' : isBack(d) ? 'gold' : 'meta'}
        title={words.status[d.status]}
        text={isBack(d) ? words.yourTry(d.attempt) : goesUnanswered ? words.waitsLong : words.waits}
        action={
          goesUnanswered && (
            <Button
              variant="mini"
              title={words.getHelp}
              onPress={() =>
                router.push(newRequestHref({ target: communityId, category: 'order', subject: d.taskTitle }))
              }
            />
          )
        }
      />
      <Asked communityId={communityId} d={d} />
      <Work d={d} player={player} />
      <SentWords d={d} />
      <Points d={d} />
      {d.note ? <Headline text={d.note} /> : null}
      <Notes d={d} onOpen={(ms) => player.current?.seek(ms)} />
    </FeedbackFrame>
  );
}
