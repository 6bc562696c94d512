import { useQuery } from '@tanstack/react-query';

import type { GroupMessage } from '@/contract/groupMessage';
import { useStrings } from '@/core/locale/useStrings';
import { testDetailQuery } from '@/core/queries/tests';

import type { PostBodyProps } from '../PostBody';
import { type Adapted, cardOfRead } from './cardOfRead';
import { CardOrPlain } from './CardOrPlain';
import { quizIdOf } from './postReaders';
import { testCard } from './testCard';

/** The card of the test that a post carries. */
export function useV7aPost({ payload }: GroupMessage, communityId: string): Adapted {
  const strings = useStrings();
  const testId = quizIdOf(payload);
  const read = useQuery({ ...testDetailQuery(communityId, testId ?? ''), enabled: Boolean(testId) });
  if (!testId) return null;
  return cardOfRead(read, (test) =>
    testCard(test.kind === 'daily_quiz' ? 'dailyQuiz' : 'mockTest', test, communityId, strings),
  );
}

export const QuizPost = (props: PostBodyProps) => (
  <CardOrPlain {...props} card={useV7aPost(props.post, props.communityId)} />
);
