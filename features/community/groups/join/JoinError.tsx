import { ApiError } from '@/core/api/ApiError';
import { useStrings } from '@/core/locale/useStrings';
import { Text } from '@/kit/text/Text';

/** Why a join did not go through. */
export function JoinError({ error }: { error: Error }) {
  const { joinGroup, common } = useStrings();
  let why = common.offline;
  if (error instanceof ApiError)
    why = error.code === 'group.answer_required' ? joinGroup.answerRequired : error.message;
  return (
    <Text role="alert" variant="note" tone="danger" style={{ marginHorizontal: 12 }}>
      {why}
    </Text>
  );
}
