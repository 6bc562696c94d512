import { useQuery } from '@tanstack/react-query';
import type { StyleProp, ViewStyle } from 'react-native';

import { dayCount } from '@/core/format/dayCount';
import { useStrings } from '@/core/locale/useStrings';
import { testsQuery } from '@/core/queries/tests';
import { Note } from '@/kit/cards/Note';
import { useNow } from '@/kit/useNow';

import { nextQuiz, quizStreak } from './quizMoments';

interface QuizNextNoteProps {
  communityId: string;
  groupId: string;
  style?: StyleProp<ViewStyle>;
}

/** When a group's next quiz comes, and the reader's days in a row. */
export function QuizNextNote({ communityId, groupId, style }: QuizNextNoteProps) {
  const words = useStrings().tests;
  const now = useNow();
  const tests = useQuery({ ...testsQuery(communityId), staleTime: 60_000 }).data ?? [];
  const quizzes = tests.filter((test) => test.kind === 'daily_quiz' && test.groupId === groupId);
  const next = nextQuiz(quizzes, now);
  if (next === null) return null;
  // By the phone's clock, as the quiz itself: its words name no other one.
  const daysAhead = dayCount(next, now);
  const clock = new Date(next);
  const minute = clock.getHours() * 60 + clock.getMinutes();
  const streak = quizStreak(quizzes, now);
  const text = [
    daysAhead <= 1 && words.quizNextAt(daysAhead === 1, minute),
    streak > 1 && words.quizStreak(streak),
  ]
    .filter(Boolean)
    .join(' ');
  return text ? <Note kitIcon="clock" text={text} style={style} /> : null;
}
