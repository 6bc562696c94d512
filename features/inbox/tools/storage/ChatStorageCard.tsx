import { useQuery } from '@tanstack/react-query';
import { useRouter } from 'expo-router';
import { StyleSheet, View } from 'react-native';

import { useMay } from '@/core/communities/useMay';
import { useStrings } from '@/core/locale/useStrings';
import { ALMOST_FULL, chatStorageQuery } from '@/core/queries/chatStorage';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { ProgressBar } from '@/kit/figures/ProgressBar';
import { ListState } from '@/kit/states/ListState';
import { SkeletonList } from '@/kit/states/SkeletonList';
import { Text } from '@/kit/text/Text';
import { useTheme } from '@/kit/theme/useTheme';
import { formatBytes } from '@/media/uploads/formatBytes';
import { toHref } from '@/shell/toHref';

/** How full a community's chats are. The plan that gives more room is the creator's, so only they are led there. */
export function ChatStorageCard({ communityId }: { communityId: string }) {
  const { chatMedia, inboxSettings } = useStrings();
  const words = inboxSettings.storage;
  const { c } = useTheme();
  const router = useRouter();
  const runsIt = useMay(communityId)('creator');
  const query = useQuery(chatStorageQuery(communityId));
  if (!query.data) return <ListState tight query={query} skeleton={<SkeletonList count={1} />} />;
  const { usedBytes, limitBytes } = query.data;
  const share = usedBytes < limitBytes ? usedBytes / limitBytes : 1;
  const isTight = share >= ALMOST_FULL;
  return (
    <Card style={styles.card}>
      <Text variant="rowTitle" weight="bold" style={styles.amount}>
        {words.amount(formatBytes(usedBytes), formatBytes(limitBytes))}
      </Text>
      <ProgressBar value={share} tone={isTight ? 'scarce' : undefined} accessibilityLabel={words.title} />
      <Text variant="m">{words.hint}</Text>
      {isTight ? (
        <Text variant="m" weight="bold" style={{ color: c.danger }}>
          {share < 1 ? words.almostFull : words.full}
        </Text>
      ) : null}
      {isTight && runsIt ? (
        <View style={styles.action}>
          <Button
            variant="mini"
            miniTone="soft"
            title={chatMedia.seePlans}
            onPress={() => router.push(toHref('/growth/plan'))}
          />
        </View>
      ) : null}
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { gap: 10 },
  amount: { fontVariant: ['tabular-nums'] },
  action: { flexDirection: 'row' },
});
