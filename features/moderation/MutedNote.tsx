/*
 * Works out from a member's moderation record what MutedCard shows, and leads both of its buttons
 * to the community's moderation page.
 */
import { useRouter } from 'expo-router';

import type { ModerationRecord } from '@/contract/moderation';
import { useStrings } from '@/core/locale/useStrings';

import { MutedCard } from './MutedCard';
import { mutedWhyOf, runningMute } from './mutedWhyOf';

interface MutedNoteProps {
  communityId: string;
  until: string;
  record: ModerationRecord | undefined;
}

/** Tells who may not write for now why, with the way to their record and to an appeal. */
export function MutedNote({ communityId, until, record }: MutedNoteProps) {
  const router = useRouter();
  const { groupFeed } = useStrings().chatLines;
  // Undefined while there is no record; the card then gets no appeal button.
  const decision = record && runningMute(record);
  // An id goes along as `appeal`; without one the key is left out, as for a decision that already
  // has an appeal.
  const open = (appeal?: string) =>
    router.push({
      pathname: '/(app)/community/[id]/moderation',
      params: { id: communityId, ...(appeal && { appeal }) },
    } as never);
  return (
    <MutedCard
      until={until}
      why={mutedWhyOf(record, decision ?? null, groupFeed.mutedWhy)}
      onRecord={() => open()}
      onAppeal={decision && (() => open(decision.appeal ? undefined : decision.id))}
    />
  );
}
