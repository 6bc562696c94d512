import { useQuery } from '@tanstack/react-query';

import { useStrings } from '@/core/locale/useStrings';
import { useMutation } from '@/core/writes/useMutation';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { showToast } from '@/kit/dialogs/showToast';
import { Blocks } from '@/kit/page/Blocks';
import { Row } from '@/kit/rows/Row';
import { SkeletonRows } from '@/kit/states/SkeletonRows';
import { Text } from '@/kit/text/Text';
import { useAccountTheme } from '@/kit/theme/useCommunityTheme';
import { clearCache, storageUsage } from '@/media/storage/storageUsage';
import { formatBytes } from '@/media/uploads/formatBytes';
import { SubPage } from '@/shell/SubPage';

/** How much room the app takes on this device, and the way to get some of it back. */
export function Storage() {
  useAccountTheme();
  const { storage: words } = useStrings();
  const query = useQuery({
    queryKey: ['growth', 'storageUsage'],
    queryFn: storageUsage,
    staleTime: 0,
    meta: { persist: false },
  });
  const usage = query.data;
  const clear = useMutation({
    mutationFn: async () => {
      const before = usage?.cache ?? null;
      await clearCache().catch(() => undefined);
      const after = (await query.refetch()).data?.cache ?? null;
      return before === null || after === null ? 0 : before - after;
    },
    onSuccess: (freed) =>
      showToast(freed > 0 ? words.cleared(formatBytes(freed)) : words.clearedNone, { icon: 'check' }),
  });
  const row = (title: string, meta: string, bytes: number | null | undefined) =>
    typeof bytes === 'number' ? (
      <Row title={title} meta={meta} wrap right={<Text variant="m">{formatBytes(bytes)}</Text>} />
    ) : null;
  return (
    <SubPage title={words.title} purpose={words.purpose} fallback="/(app)/(tabs)/me">
      <Blocks>
        <Card kind="list" divided>
          {usage ? null : <SkeletonRows count={2} />}
          {row(words.cache, words.cacheMeta, usage?.cache)}
          {row(words.offline, words.offlineMeta, usage?.offline)}
          {row(words.free, words.freeMeta, usage?.free)}
        </Card>
        <Button
          variant="secondary"
          kitIcon="trash"
          title={words.clear}
          loading={clear.isPending}
          disabled={!usage}
          onPress={() => clear.mutate()}
        />
      </Blocks>
    </SubPage>
  );
}
