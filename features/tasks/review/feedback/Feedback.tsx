import { useRef } from 'react';

import { useStrings } from '@/core/locale/useStrings';
import { Card } from '@/kit/cards/Card';
import { Note } from '@/kit/cards/Note';
import { Row } from '@/kit/rows/Row';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

import type { TimelineHandle } from '../TimelinePlayer';
import { Work } from '../Work';
import { FeedbackFrame, type FeedbackProps, Headline, isBack, Notes, pointsOf } from './pieces';

/** Sent work as its sender sees it, and what came back with it. */
export function Feedback(page: FeedbackProps) {
  const { d } = page;
  const { c } = useTheme();
  const words = useStrings().tasks;
  const player = useRef<TimelineHandle>(null);
  const points = pointsOf(d);
  return (
    <FeedbackFrame {...page}>
      <Note
        kitIcon={isBack(d) ? 'check' : 'clock'}
        tone={d.status === 'returned' ? 'mint' : isBack(d) ? 'gold' : 'meta'}
        title={words.status[d.status]}
        text={isBack(d) ? words.yourTry(d.attempt) : words.waits}
      />
      <Work d={d} player={player} />
      {d.body ? <Text style={[typeStyle('body'), { color: c.ink2 }]}>{d.body}</Text> : null}
      {points ? (
        <Card kind="list" divided>
          {d.rubric.map(({ criterion, maxPoints }, at) => (
            <Row
              key={criterion}
              title={criterion}
              right={<Text>{`${d.rubricScores?.[at] ?? 0} / ${maxPoints}`}</Text>}
            />
          ))}
          <Row title={words.totalOf(points.total, points.outOf)} />
        </Card>
      ) : null}
      {d.note ? <Headline text={d.note} /> : null}
      <Notes d={d} onOpen={(ms) => player.current?.seek(ms)} />
    </FeedbackFrame>
  );
}
