import { useRouter } from 'expo-router';

import { useStrings } from '@/core/locale/useStrings';

import { toHref } from '../toHref';
import { EmptyNote, useFindCommunities } from './EmptyNote';

interface NoCommunitiesProps {
  /** The page is about chats. */
  chats?: boolean;
  /** Communities to join stand below: what is missing is the way in that creators send. */
  hasSuggestions?: boolean;
}

/** For people who have not joined anything: what will be here, and how to begin. */
export function NoCommunities({ chats = false, hasSuggestions = false }: NoCommunitiesProps) {
  const { pasteLink, shell } = useStrings();
  const { five } = shell;
  const router = useRouter();
  const find = useFindCommunities();
  const way = hasSuggestions
    ? {
        action: pasteLink.title,
        actionIcon: 'link' as const,
        onAction: () => router.push(toHref('/(app)/paste-link')),
      }
    : { action: five.find, onAction: find };
  return (
    <EmptyNote
      title={chats ? five.chatsEmptyTitle : five.communityEmptyTitle}
      body={chats ? five.chatsEmptyBody : five.communityEmptyBody}
      {...way}
    />
  );
}
