import { useRouter } from 'expo-router';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import type { ModerationRecord } from '@/contract/moderation';
import { useStrings } from '@/core/locale/useStrings';
import { MutedCard } from '@/features/moderation/MutedCard';
import { mutedWhyOf } from '@/features/moderation/mutedWhyOf';
import { belowButtons } from '@/kit/layout/safeBottom';
import { space } from '@/kit/theme/sizes';

interface MutedBarProps {
  communityId: string;
  until: string;
  record: ModerationRecord | undefined;
}

/** Stands in the composer's place while somebody may not write. */
export function MutedBar({ communityId, until, record }: MutedBarProps) {
  const router = useRouter();
  const { groupFeed } = useStrings().community;
  const { bottom } = useSafeAreaInsets();
  const decision = record?.decisions.find(({ action, overturned }) => action === 'mute' && !overturned);
  const open = (appeal?: string) =>
    router.push({
      pathname: '/(app)/community/[id]/moderation',
      params: { id: communityId, ...(appeal && { appeal }) },
    } as never);
  return (
    <View style={[styles.bar, { paddingBottom: belowButtons(bottom, space[3]) }]}>
      <MutedCard
        until={until}
        why={mutedWhyOf(record, decision ?? null, groupFeed.mutedWhy)}
        onRecord={() => open()}
        onAppeal={decision && (() => open(decision.appeal ? undefined : decision.id))}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    width: '100%',
    maxWidth: 760,
    alignSelf: 'center',
    paddingTop: space[2],
    paddingHorizontal: space[3],
  },
});
