import { type RefObject, useEffect, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { useAhead } from '@/core/launch/useAhead';
import { EndList, type EndListHandle } from '@/kit/list/EndList';
import { ClinicContext } from '@/kit/cards/nichePost';
import { loadRareFiles } from '@/media/show/lateFiles';

import type { FeedRow } from '../rows/FeedRow';
import { rowKey, rowKind } from '../rows/feedRows';
import { GroupRow } from '../rows/GroupRow';
import type { RowContext } from '../rows/RowContext';
import { ToNewest } from './ToNewest';

interface FeedListProps {
  list: RefObject<EndListHandle<FeedRow> | null>;
  rows: readonly FeedRow[];
  ctx: RowContext;
  /** The message at which the chat opens in place of its last one. */
  startId: string | null;
  onNearStart: () => void;
  /** Older messages are looked through for what the chat is narrowed to. */
  isSeeking: boolean;
}

/** The rows of a chat, and the way back to its end. */
export function FeedList({ list, rows, ctx, startId, onNearStart, isSeeking }: FeedListProps) {
  useAhead(loadRareFiles);
  /** The newest row when its end went out of sight. */
  const [leftAt, setLeftAt] = useState<string | null>(null);
  const last = rows.at(-1);
  const newest = last && rowKey(last);

  // Known before the chat opens, or only once it was read again.
  const [startAt] = useState(() => rows.findIndex(({ item }) => item.id === startId));
  const isThere = startAt >= 0;
  useEffect(() => {
    if (startId) list.current?.openAt(({ item }) => item.id === startId);
  }, [startId, list]);

  // Whoever writes wants to see it, wherever they were reading.
  const mine = last?.item.sending ? newest : null;
  useEffect(() => {
    if (mine) list.current?.toEnd();
  }, [mine, list]);

  return (
    <View style={styles.fill}>
      <ClinicContext value={ctx.clinic ? ctx : null}>
        <EndList
          ref={list}
          rows={rows}
          keyOf={rowKey}
          kindOf={rowKind}
          startAt={isThere ? startAt : undefined}
          draw={(row) => <GroupRow {...row} ctx={ctx} />}
          foot={ctx.scheduledBlock}
          onNearStart={onNearStart}
          onAway={(isAway) => setLeftAt(isAway ? (newest ?? null) : null)}
        />
      </ClinicContext>
      {isSeeking ? <ActivityIndicator color={ctx.meta} style={styles.seeking} /> : null}
      {leftAt ? (
        <ToNewest
          count={rows.length - 1 - rows.findLastIndex((row) => rowKey(row) === leftAt)}
          onPress={() => list.current?.toEnd()}
        />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  seeking: { position: 'absolute', top: 16, alignSelf: 'center' },
});
