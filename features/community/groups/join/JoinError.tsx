/*
 * Shows a failed join as one alert line.
 */
import { ApiError } from '@/core/api/ApiError';
import { useErrorText } from '@/core/api/useErrorText';
import { useStrings } from '@/core/locale/useStrings';
import { Text } from '@/kit/text/Text';

/** Why a join did not go through. */
export function JoinError({ error }: { error: Error }) {
  const { joinGroup } = useStrings();
  const explain = useErrorText();
  // Only the missing answer has its own wording here. Any other error, including one that is no
  // ApiError, goes through explain.
  const lacksAnswer = error instanceof ApiError && error.code === 'group.answer_required';
  return (
    <Text role="alert" variant="note" tone="danger" style={{ marginHorizontal: 12 }}>
      {lacksAnswer ? joinGroup.answerRequired : explain(error)}
    </Text>
  );
}
