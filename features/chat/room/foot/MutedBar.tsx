import { useRouter } from 'expo-router';

import type { ModerationRecord } from '@/contract/moderation';
import { useStrings } from '@/core/locale/useStrings';
import { MutedCard } from '@/features/moderation/MutedCard';
import { mutedWhyOf } from '@/features/moderation/mutedWhyOf';

import { FootBox } from './FootBox';

interface MutedBarProps {
  communityId: string;
  until: string;
  record: ModerationRecord | undefined;
}

/** Stands in the composer's place while somebody may not write. */
export function MutedBar({ communityId, until, record }: MutedBarProps) {
  const router = useRouter();
  const { groupFeed } = useStrings().chatLines;
  const decision = record?.decisions.find(({ action, overturned }) => action === 'mute' && !overturned);
  const open = (appeal?: string) =>
    router.push({
      pathname: '/(app)/community/[id]/moderation',
      params: { id: communityId, ...(appeal && { appeal }) },
    } as never);
  return (
    <FootBox>
      <MutedCard
        until={until}
        why={mutedWhyOf(record, decision ?? null, groupFeed.mutedWhy)}
        onRecord={() => open()}
        onAppeal={decision && (() => open(decision.appeal ? undefined : decision.id))}
      />
    </FootBox>
  );
}
