import { useInfiniteQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { AlertKind, AlertState } from '@/contract/alertPosts';
import { useStrings } from '@/core/locale/useStrings';
import { ALERT_KINDS } from '@/core/posts/alertViewOf';
import { useWarmRouter } from '@/core/prefetch/usePrefetch';
import { alertsQuery } from '@/core/queries/alertPosts';
import { Button } from '@/kit/buttons/Button';
import { Chip } from '@/kit/choices/Chip';
import { ChipRow } from '@/kit/choices/ChipRow';
import { Segmented } from '@/kit/choices/Segmented';
import { EmptyState } from '@/kit/states/EmptyState';
import { ListState } from '@/kit/states/ListState';
import { ReadFailed } from '@/kit/states/ReadFailed';

import { useAlertKinds, useCanPostAlerts } from './alertKinds';
import { AlertCard } from './card/AlertCard';

/** A community's alerts, open or closed, of all kinds or of one. */
export function AlertsBody({ communityId, initialKind }: { communityId: string; initialKind?: AlertKind }) {
  const router = useWarmRouter();
  const { alertPosts, hubUi } = useStrings();
  const words = alertPosts.list;
  const mayPost = useCanPostAlerts(communityId);
  const { one, newTitle } = useAlertKinds(communityId);
  const [state, setState] = useState<AlertState>('open');
  const [kind, setKind] = useState(initialKind);
  const list = useInfiniteQuery(alertsQuery(communityId, state));
  const counts = useInfiniteQuery(alertsQuery(communityId, 'open')).data?.pages[0]?.counts;
  const all = list.data?.pages.flatMap(({ alerts }) => alerts) ?? [];
  const kinds = ALERT_KINDS.filter((each) => each === kind || all.some((alert) => alert.kind === each));
  const shown = all.filter((alert) => !kind || alert.kind === kind);
  const isFirst = mayPost && counts?.open === 0 && counts.closed === 0;
  const post = () =>
    router.push({
      pathname: '/(app)/community/[id]/alerts/new',
      params: { id: communityId, ...(kind && { kind }) },
    });
  return (
    <View style={styles.column}>
      <Segmented
        kind="value"
        value={state}
        onChange={setState}
        options={[
          { key: 'open', label: words.open, count: counts?.open },
          { key: 'closed', label: words.closed, count: counts?.closed },
        ]}
      />
      {kind || kinds.length > 1 ? (
        <ChipRow wrap>
          <Chip label={hubUi.all} selected={!kind} onPress={() => setKind(undefined)} />
          {kinds.map((each) => (
            <Chip
              key={each}
              label={alertPosts.titleBy[each]}
              selected={each === kind}
              onPress={() => setKind(each)}
            />
          ))}
        </ChipRow>
      ) : null}
      {shown.length > 0 ? (
        shown.map((alert) => (
          <AlertCard key={alert.messageId} alert={alert} communityId={communityId} staff={mayPost} />
        ))
      ) : (
        <ListState
          query={list}
          empty={
            list.hasNextPage ? null : (
              <EmptyState
                icon="bell"
                title={state === 'open' ? words.noneOpen : words.noneClosed}
                body={state === 'open' ? words.noneBody : null}
                action={isFirst ? newTitle(kind ?? one ?? 'deal') : null}
                onAction={post}
              />
            )
          }
        />
      )}
      {list.isFetchNextPageError ? (
        <ReadFailed tight error={list.error} onRetry={list.fetchNextPage} />
      ) : null}
      {list.hasNextPage && !list.isFetchNextPageError ? (
        <Button
          variant="quiet"
          title={words.more}
          loading={list.isFetchingNextPage}
          onPress={() => void list.fetchNextPage()}
        />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({ column: { gap: 12 } });
