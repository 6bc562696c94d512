import { useRouter } from 'expo-router';

import type { CommunitySummary } from '@/contract/community';
import { useStrings } from '@/core/locale/useStrings';
import { EmptyState } from '@/kit/states/EmptyState';
import { toHref } from '@/shell/toHref';

/** Stands in the place of the chats and offers, which are closed to whoever is not in the community. */
export function JoinFirst({ community }: { community: CommunitySummary }) {
  const { gateNL, about } = useStrings();
  const router = useRouter();
  return (
    <EmptyState
      kitIcon="lock"
      title={gateNL.title(community.name)}
      body={gateNL.body}
      action={about.seeHowToJoin}
      onAction={() => router.replace(toHref(`/(app)/discover/${community.id}`))}
    />
  );
}
