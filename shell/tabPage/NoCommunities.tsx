import { useRouter } from 'expo-router';

import { useStrings } from '@/core/locale/useStrings';

import { toHref } from '../toHref';
import { EmptyNote } from './EmptyNote';

/** For people who have not joined anything: what will be here, and the way in that every creator sends. */
export function NoCommunities({ chats = false }: { chats?: boolean }) {
  const { pasteLink, shell } = useStrings();
  const { five } = shell;
  const router = useRouter();
  return (
    <EmptyNote
      title={chats ? five.chatsEmptyTitle : five.communityEmptyTitle}
      body={chats ? five.chatsEmptyBody : five.communityEmptyBody}
      action={pasteLink.title}
      actionIcon="link"
      onAction={() => router.push(toHref('/(app)/paste-link'))}
    />
  );
}
