import { useInfiniteQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { AlertKind, AlertPost, AlertState } from '@/contract/alertPosts';
import { rupees } from '@/core/format/rupees';
import { useStrings } from '@/core/locale/useStrings';
import { ALERT_KINDS } from '@/core/posts/alertViewOf';
import { useWarmRouter } from '@/core/prefetch/usePrefetch';
import { alertsQuery } from '@/core/queries/alertPosts';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { KitTile } from '@/kit/cards/KitTile';
import { Chip } from '@/kit/choices/Chip';
import { ChipRow } from '@/kit/choices/ChipRow';
import { Segmented } from '@/kit/choices/Segmented';
import type { KitIconName } from '@/kit/icons/kitIcons';
import { Row } from '@/kit/rows/Row';
import { EmptyState } from '@/kit/states/EmptyState';
import { ListState } from '@/kit/states/ListState';
import { ReadFailed } from '@/kit/states/ReadFailed';
import { useNow } from '@/kit/useNow';
import type { Strings } from '@/strings/Strings';

import { deadlineOf, useLeftText } from './deadlineOf';

const ICONS = { job_alert: 'briefcase', market_note: 'chart', deal: 'tag' } as const satisfies Record<
  AlertKind,
  KitIconName
>;

function wordsOf({ jobAlert, marketNote, deal }: AlertPost, { alertPosts }: Pick<Strings, 'alertPosts'>) {
  if (jobAlert) return { title: jobAlert.role, facts: [jobAlert.company, jobAlert.location] };
  if (deal) return { title: deal.product, facts: [rupees(deal.pricePaise), deal.store] };
  return (
    marketNote && {
      title: marketNote.instrument,
      facts: [alertPosts.views[marketNote.view], marketNote.label],
    }
  );
}

function AlertRow({ alert, left, onPress }: { alert: AlertPost; left: string | null; onPress: () => void }) {
  const words = wordsOf(alert, useStrings());
  if (!words) return null;
  return (
    <Row
      wrap
      chevron
      leading={<KitTile icon={ICONS[alert.kind]} />}
      title={words.title}
      meta={[...words.facts, left].filter(Boolean).join(' · ')}
      onPress={onPress}
    />
  );
}

/** A community's alerts, open or closed, of all kinds or of one. */
export function AlertsBody({ communityId, initialKind }: { communityId: string; initialKind?: AlertKind }) {
  const router = useWarmRouter();
  const { alertPosts, hubUi } = useStrings();
  const words = alertPosts.list;
  const leftText = useLeftText();
  const now = useNow();
  const [state, setState] = useState<AlertState>('open');
  const [kind, setKind] = useState(initialKind);
  const list = useInfiniteQuery(alertsQuery(communityId, state));
  const counts = useInfiniteQuery(alertsQuery(communityId, 'open')).data?.pages[0]?.counts;
  const all = list.data?.pages.flatMap(({ alerts }) => alerts) ?? [];
  const kinds = ALERT_KINDS.filter((each) => each === kind || all.some((alert) => alert.kind === each));
  const shown = all.filter((alert) => !kind || alert.kind === kind);
  const open = ({ groupId, messageId }: AlertPost) =>
    router.push({
      pathname: '/(app)/community/[id]/groups/[groupId]/post/[messageId]',
      params: { id: communityId, groupId, messageId },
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
        <Card kind="list">
          {shown.map((alert) => (
            <AlertRow
              key={alert.messageId}
              alert={alert}
              left={state === 'open' && alert.expiresAt ? leftText(deadlineOf(alert.expiresAt, now)) : null}
              onPress={() => open(alert)}
            />
          ))}
        </Card>
      ) : (
        <ListState
          query={list}
          empty={
            list.hasNextPage ? null : (
              <EmptyState
                icon="bell"
                title={state === 'open' ? words.noneOpen : words.noneClosed}
                body={state === 'open' ? words.noneBody : null}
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
