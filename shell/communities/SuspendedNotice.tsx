import { useRouter } from 'expo-router';

import { useSuspended } from '@/core/communities/useSuspended';
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { Note } from '@/kit/cards/Note';

import { toHref } from '../toHref';

/** Says why nothing can be posted or bought here, while that is so. */
export function SuspendedNotice({ communityId }: { communityId: string }) {
  const { suspended: words, shell } = useStrings();
  const router = useRouter();
  const { suspended, isCreator, name } = useSuspended(communityId);
  if (!suspended) return null;
  const text = isCreator ? words.creatorBody : words.memberBody;
  const subject = encodeURIComponent(shell.edge.appealSubject(name));
  const ask = isCreator ? (
    <Button
      variant="mini"
      icon="help-circle"
      title={shell.edge.appeal}
      onPress={() => router.push(toHref(`/help/new?target=platform&category=moderation&subject=${subject}`))}
    />
  ) : null;
  return <Note icon="alert-triangle" tone="red" title={words.title} text={text} action={ask} />;
}
