import { useSuspended } from '@/core/communities/useSuspended';
import { useStrings } from '@/core/locale/useStrings';
import { Note } from '@/kit/cards/Note';

/** Says why nothing can be posted or bought here, while that is so. */
export function SuspendedNotice({ communityId }: { communityId: string }) {
  const words = useStrings().suspended;
  const { suspended, isCreator } = useSuspended(communityId);
  if (!suspended) return null;
  const text = isCreator ? words.creatorBody : words.memberBody;
  return <Note icon="alert-triangle" tone="red" title={words.title} text={text} />;
}
