/*
 * Fills the place of a member list that has nobody in it and offers two ways forward. The first
 * button shares the community by name and handle; the second opens the import route, whose path is
 * built from communityId.
 */
import { useRouter } from 'expo-router';

import { useStrings } from '@/core/locale/useStrings';
import { useShareCommunity } from '@/features/share/shareCommunity';
import { EmptyState } from '@/kit/states/EmptyState';
import { toHref } from '@/shell/toHref';

interface MembersEmptyProps {
  communityId: string;
  name: string;
  handle: string;
}

/** Nobody has joined yet: how the first members come. */
export function MembersEmpty({ communityId, name, handle }: MembersEmptyProps) {
  const router = useRouter();
  const words = useStrings().members;
  const share = useShareCommunity();
  return (
    <EmptyState
      kitIcon="users"
      title={words.nobodyYet(name)}
      body={words.emptyBody}
      action={words.inviteLink}
      onAction={() => share({ name, handle })}
      secondary={words.bringOver}
      onSecondary={() => router.push(toHref(`/(app)/community/${communityId}/import`))}
    />
  );
}
