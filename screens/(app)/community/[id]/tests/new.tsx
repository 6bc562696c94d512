/*
 * Creates a daily quiz when kind is 'daily_quiz'; other kinds, including none, open a blank series
 * builder.
 */
import { TestBuilder } from '@/features/tests/manage/TestBuilder';
import { QuizNew } from '@/features/tests/quiz/QuizNew';
import { useCommunityParams } from '@/shell/communities/communityParams';

export default function NewTest() {
  const { kind, series = null } = useCommunityParams();
  return kind === 'daily_quiz' ? <QuizNew /> : <TestBuilder existing={null} kind="series" series={series} />;
}
