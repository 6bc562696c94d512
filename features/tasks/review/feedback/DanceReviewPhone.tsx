/*
 * Lays out a reviewed recording for its sender: the work on top, then the outcome, the points and
 * the notes. A ref joins the two halves: Work hands it to the timeline, and a press on a note with
 * a moment seeks there. If the work has no timeline, the ref stays null and the press does
 * nothing.
 */
import { useRef } from 'react';

import { useTimely } from '@/core/clock/useTimely';
import { agoWords } from '@/core/format/agoWords';
import { dotted } from '@/core/format/dotted';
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
  Notes,
  Points,
  pointsOf,
  SentWords,
} from './pieces';

/** A dance that came back: the clip, and what to change at which moment. */
export function DanceReviewPhone(page: FeedbackProps) {
  const { communityId, d } = page;
  const strings = useStrings();
  const {
    tasks,
    nicheB: { task },
  } = strings;
  const player = useRef<TimelineHandle>(null);
  const points = pointsOf(d);
  const age = useTimely((now) => agoWords(d.createdAt, strings, now));
  // The first written note without a moment becomes the headline. Notes gets the same object as
  // but and leaves it out, or it would be shown twice.
  const first = d.notes.find(({ atMs, voice }) => atMs === null && !voice);
  return (
    <FeedbackFrame {...page} share={task.shareDone(d.taskTitle)}>
      <Work d={d} player={player} card={d.taskTitle} />
      <SentWords d={d} />
      <Note
        kitIcon="check"
        tone={d.status === 'returned' ? 'mint' : 'gold'}
        title={tasks.status[d.status]}
        text={dotted(points && tasks.totalOf(points.total, points.outOf), age)}
      />
      {d.rubric.length > 0 ? <Points d={d} /> : null}
      {first ? <Headline text={first.body} /> : null}
      <Notes d={d} but={first} onOpen={(ms) => player.current?.seek(ms)} />
      {d.note ? <Headline text={d.note} /> : null}
      <Asked communityId={communityId} d={d} />
      <Tries communityId={communityId} task={{ id: d.taskId }} except={d.id} />
    </FeedbackFrame>
  );
}
