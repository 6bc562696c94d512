/*
 * Shows a reviewed answer to its sender: the total in a coloured band, each criterion with its
 * score and bar, then the notes and, below them, the work itself. The total comes from pointsOf,
 * while the rows read the scores directly, in the order of the rubric. Notes gets no onOpen and
 * Work no ref, so pressing a note here moves nothing.
 */
import { StyleSheet, View } from 'react-native';

import { useTimely } from '@/core/clock/useTimely';
import { agoWords } from '@/core/format/agoWords';
import { dotted } from '@/core/format/dotted';
import { useStrings } from '@/core/locale/useStrings';
import { Card } from '@/kit/cards/Card';
import { ProgressBar } from '@/kit/figures/ProgressBar';
import { Grad } from '@/kit/pictures/Grad';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

import { Tries } from '../../send/Tries';
import { Work } from '../Work';
import { Asked, FeedbackFrame, type FeedbackProps, Headline, Notes, pointsOf, SentWords } from './pieces';

/** A written answer that came back: its marks first, part by part. */
export function ExamMarksPhone(page: FeedbackProps) {
  const { communityId, d } = page;
  const { c } = useTheme();
  const strings = useStrings();
  const {
    tasks,
    nicheB: { task },
  } = strings;
  // Null unless the work is back. The band then tells the status in place of the total, and
  // without a text to share the frame shows no share button.
  const points = pointsOf(d);
  const age = useTimely((now) => agoWords(d.createdAt, strings, now));
  // A note with a moment or a voice does not qualify as the headline. Notes compares by identity,
  // so it must be given this same object and not a copy.
  const first = d.notes.find(({ atMs, voice }) => atMs === null && !voice);
  return (
    <FeedbackFrame
      {...page}
      share={points ? task.sharePoints(points.total, points.outOf, d.taskTitle) : undefined}
    >
      <View style={styles.band}>
        <Grad colors={c.gradient} radius={22} />
        <Text role="heading" style={[typeStyle(points ? 'hero' : 'title'), styles.white]}>
          {points ? `${points.total} / ${points.outOf}` : tasks.status[d.status]}
        </Text>
        <Text style={[typeStyle('body'), styles.white]}>{dotted(tasks.yourTry(d.attempt), age)}</Text>
      </View>
      {d.rubric.length > 0 ? (
        <Card style={styles.parts}>
          {d.rubric.map(({ criterion, maxPoints }, at) => {
            // Scores belong to criteria by their place, so both lists must keep one order. A
            // missing score counts as 0: scores [3] for criteria of 4 and 5 points read 3 / 4 and
            // 0 / 5.
            const given = d.rubricScores?.[at] ?? 0;
            // The bar takes a share: 3 of 4 gives 0.75. A criterion worth 0 points gets 0 in place
            // of a division by zero.
            return (
              <View key={criterion} style={styles.part}>
                <View style={styles.line}>
                  <Text style={[typeStyle('row'), styles.fill, { color: c.ink }]}>{criterion}</Text>
                  <Text style={[typeStyle('row'), { color: c.ink }]}>{`${given} / ${maxPoints}`}</Text>
                </View>
                <ProgressBar value={maxPoints ? given / maxPoints : 0} />
              </View>
            );
          })}
        </Card>
      ) : null}
      {first ? <Headline text={first.body} /> : null}
      {d.note ? <Headline text={d.note} /> : null}
      <Notes d={d} but={first} />
      <Work d={d} />
      <SentWords d={d} />
      <Asked communityId={communityId} d={d} />
      <Tries communityId={communityId} task={{ id: d.taskId }} except={d.id} />
    </FeedbackFrame>
  );
}

/**
 * The band does not clip its gradient, so its radius of 22 must match the one given to Grad.
 */
const styles = StyleSheet.create({
  band: { padding: 24, gap: 6, alignItems: 'center', borderRadius: 22 },
  white: { color: '#FFFFFF', textAlign: 'center' },
  parts: { gap: 14 },
  part: { gap: 8 },
  line: { flexDirection: 'row', gap: 12 },
  fill: { flex: 1, minWidth: 0 },
});
