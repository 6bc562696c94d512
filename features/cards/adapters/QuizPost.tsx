import { useQuery } from '@tanstack/react-query';

import type { GroupMessage } from '@/contract/groupMessage';
import { lazyPart } from '@/core/boot/lazyPart';
import { useStrings } from '@/core/locale/useStrings';
import { testDetailQuery } from '@/core/queries/tests';

import type { PostBodyProps } from '../PostBody';
import { type Adapted, cardOfRead } from './cardOfRead';
import { CardOrPlain } from './CardOrPlain';
import { quizIdOf } from './postReaders';
import { testCard } from './testCard';

const QuizPostCard = lazyPart(async () => (await import('@/features/tests/quiz/QuizPostCard')).QuizPostCard);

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

/** A daily quiz is answered in its post; any other test has a card that leads to it. */
export function QuizPost(props: PostBodyProps) {
  const { post, communityId, words } = props;
  const testId = quizIdOf(post.payload);
  const kind = useQuery({ ...testDetailQuery(communityId, testId ?? ''), enabled: Boolean(testId) }).data
    ?.kind;
  const card = useV7aPost(post, communityId);
  if (testId && kind === 'daily_quiz')
    return (
      <>
        {words}
        {/* A row of the chat is filled anew with another quiz. */}
        <QuizPostCard key={testId} communityId={communityId} testId={testId} />
      </>
    );
  return <CardOrPlain {...props} card={card} />;
}
