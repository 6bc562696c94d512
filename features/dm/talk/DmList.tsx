import { type ReactElement, useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { DmMessage } from '@/contract/directMessage';
import { useDay } from '@/core/clock/useTimely';
import { shortDate } from '@/core/format/shortDate';
import { useAhead } from '@/core/launch/useAhead';
import { useStrings } from '@/core/locale/useStrings';
import { useSayNewest } from '@/features/chat/look/useSayNewest';
import { ToNewest } from '@/features/chat/room/ToNewest';
import { EndList, type EndListHandle } from '@/kit/list/EndList';
import { loadRareFiles } from '@/media/show/lateFiles';

import { type DmRow, dmRows } from './dmRows';

interface DmListProps {
  /** Who is on the other side. */
  from: string;
  /** Newest first. */
  messages: readonly DmMessage[];
  draw: (row: DmRow) => ReactElement;
  onNearStart: () => void;
}

const keyOf = ({ item }: DmRow) => item.id;
const kindOf = ({ item }: DmRow) => `${item.fromMe} ${item.kind} ${item.attachments.length > 0}`;

/** The messages of a direct chat, resting at the newest. */
export function DmList({ from, messages, draw, onNearStart }: DmListProps) {
  useAhead(loadRareFiles);
  const { today, yesterday, kind } = useStrings().gammaChat;
  const list = useRef<EndListHandle<DmRow>>(null);
  const [leftAt, setLeftAt] = useState<string | null>(null);
  const now = useDay();
  const rows = dmRows(messages, { today, yesterday, older: shortDate }, now);
  const newest = rows.at(-1)?.item;
  useSayNewest(
    rows.map(({ item }) => item),
    ({ fromMe, body }) => ({ mine: Boolean(fromMe), who: from, words: body || kind.file }),
  );

  // Whoever writes wants to see it, wherever they were reading.
  const mine = newest?.sending ? newest.id : null;
  useEffect(() => {
    if (mine) list.current?.toEnd();
  }, [mine]);

  const seenAt = rows.findLastIndex(({ item }) => item.id === leftAt);
  return (
    <View style={styles.fill}>
      <EndList
        ref={list}
        {...{ rows, keyOf, kindOf, draw, onNearStart }}
        onAway={(isAway) => setLeftAt(isAway ? (newest?.id ?? null) : null)}
      />
      {leftAt ? (
        <ToNewest count={seenAt < 0 ? 0 : rows.length - 1 - seenAt} onPress={() => list.current?.toEnd()} />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
