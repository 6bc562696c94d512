/*
 * Shows sent work to its sender, whether it still waits or has come back: its status, what was
 * asked, the work and then what the review brought. Points draws nothing until the work is back,
 * so no check is needed here. The ref leads presses on timed notes to the player inside Work.
 */
import { useRef } from 'react';

import { useStrings } from '@/core/locale/useStrings';
import { Note } from '@/kit/cards/Note';

import { Tries } from '../../send/Tries';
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

/** Sent work as its sender sees it, and what came back with it. */
export function Feedback(page: FeedbackProps) {
  const { d, communityId } = page;
  const words = useStrings().tasks;
  const player = useRef<TimelineHandle>(null);
  // Returned work gets mint and a check, work to be sent again gold and a check; other statuses
  // get the clock and the words for waiting.
  return (
    <FeedbackFrame {...page}>
      <Note
        kitIcon={isBack(d) ? 'check' : 'clock'}
        tone={d.status === 'returned' ? 'mint' : isBack(d) ? 'gold' : 'meta'}
        title={words.status[d.status]}
        text={isBack(d) ? words.yourTry(d.attempt) : words.waits}
      />
      <Asked communityId={communityId} d={d} />
      <Work d={d} player={player} />
      <SentWords d={d} />
      <Points d={d} />
      {d.note ? <Headline text={d.note} /> : null}
      <Notes d={d} onOpen={(ms) => player.current?.seek(ms)} />
      <Tries communityId={communityId} task={{ id: d.taskId }} except={d.id} />
    </FeedbackFrame>
  );
}
