/*
 * Shows how one item of a program is done and, if the member may tick it now, offers its tick and
 * a counter for its sets. The tick leaves through onFlip, while the set count is local state of
 * Sets and is gone once that unmounts. In Sets a press ticks or unticks a set and may start a
 * rest. The rest is stored as an end time, an interval keeps refreshing the current time, and the
 * seconds left are worked out from the two on each render.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { ProgramItem } from '@/contract/programs';
import { mmss } from '@/core/format/mmss';
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { Note } from '@/kit/cards/Note';
import { PersonPhoto } from '@/kit/people/PersonPhoto';
import { Sheet } from '@/kit/sheet/Sheet';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';
import { AssetVideo } from '@/media/show/AssetVideo';

import { Pill } from '../frame/Pill';
import { amountOf, restSeconds } from '../programDays';

/**
 * An item with 14 sets gets 10 pills, and the count is then complete at the tenth.
 */
const MOST_PILLS = 10;
const TICK_MS = 250;

interface MoveSheetProps {
  item: ProgramItem;
  /** The member may tick it now. */
  canTick: boolean;
  coachName: string;
  coachAvatar: string | null;
  /**
   * The item is handed over unchanged, with done as it was before the press.
   */
  onFlip: (item: ProgramItem) => void;
  onClose: () => void;
}

/** One item: how it is done, its sets with the rests between them, and its tick. */
export function MoveSheet({ item, canTick, coachName, coachAvatar, onFlip, onClose }: MoveSheetProps) {
  const { c } = useTheme();
  const words = useStrings().programs;
  // Without a number of sets the item counts as one set, and the counter is drawn from two
  // upwards.
  const { title, swapped, mediaId, note, productName, done, sets = 1 } = item;
  return (
    <Sheet
      open
      tall
      title={swapped ?? title}
      subtitle={amountOf(item) || undefined}
      onClose={onClose}
      footer={
        canTick ? (
          <Button
            variant={done ? 'secondary' : undefined}
            kitIcon={done ? undefined : 'check'}
            title={done ? words.markUndone : words.markDone}
            onPress={() => onFlip(item)}
          />
        ) : null
      }
    >
      <View style={{ gap: 12 }}>
        {mediaId ? (
          <AssetVideo assetId={mediaId} width={16} height={9} fit={{ maxWidth: 302, maxHeight: 170 }} />
        ) : (
          <Note icon="video-off" tone="meta" text={words.noDemo} />
        )}
        {note ? (
          <View style={styles.cue}>
            <PersonPhoto name={coachName} uri={coachAvatar} size={32} />
            <Text style={[typeStyle('body'), styles.words, { color: c.ink }]}>{note}</Text>
          </View>
        ) : null}
        {productName ? <Text style={{ color: c.ink2 }}>{words.usesProduct(productName)}</Text> : null}
        {canTick && sets > 1 ? <Sets count={Math.min(sets, MOST_PILLS)} rest={restSeconds(item)} /> : null}
      </View>
    </Sheet>
  );
}

/** Counts sets on this phone alone; nothing of it is sent. */
function Sets({ count, rest }: { count: number; rest: number }) {
  const { c } = useTheme();
  const words = useStrings().programs;
  // Zero-based set indexes in the order of pressing. Keeping indexes instead of a number lets the
  // third set be ticked before the first.
  const [ticked, setTicked] = useState<number[]>([]);
  // End of the rest in epoch milliseconds. Null means that none was started, or that it was
  // skipped or cut off by the last set. It keeps its value once the time is up, which is how the
  // line can tell that the rest is over.
  const [restEnd, setRestEnd] = useState<number | null>(null);
  const [now, setNow] = useState(Date.now);
  useEffect(() => {
    // No interval runs without a rest. When the end time changes, the cleanup clears the old
    // interval before a new one starts; unmounting clears it too.
    if (restEnd === null) return undefined;
    // Time left follows the clock: timers slow down in the background.
    const timer = setInterval(() => setNow(Date.now()), TICK_MS);
    return () => clearInterval(timer);
  }, [restEnd]);

  function press(set: number) {
    // Unticking neither starts a rest nor stops the one that is running.
    if (ticked.includes(set)) return setTicked(ticked.filter((each) => each !== set));
    const next = [...ticked, set];
    setTicked(next);
    // No rest follows the last set. With three sets, the first and second ticks start a rest and
    // the third clears it.
    if (next.length === count) return setRestEnd(null);
    if (rest === 0) return undefined;
    const start = Date.now();
    // The stored time may be old, as no interval ran without a rest. Had it been taken 20 seconds
    // ago, a rest of 60 would begin at 80.
    setNow(start);
    return setRestEnd(start + rest * 1000);
  }
  // Rounding up shows 59.2 seconds as 60 and reaches zero only at the end itself. Past the end the
  // difference is negative and is held at zero.
  const left = restEnd === null ? 0 : Math.max(0, Math.ceil((restEnd - now) / 1000));
  const line =
    restEnd === null
      ? words.restBetween(mmss(rest * 1000))
      : left > 0
        ? words.restLeft(mmss(left * 1000))
        : words.restOver;
  return (
    <View style={{ gap: 10 }}>
      <Text style={[typeStyle('kick'), { color: c.ink3 }]}>{words.setsDone(ticked.length, count)}</Text>
      <View style={styles.pills}>
        {Array.from({ length: count }, (_, set) => (
          <Pill key={set} label={words.setN(set)} on={ticked.includes(set)} onPress={() => press(set)} />
        ))}
      </View>
      {rest > 0 ? (
        <View style={styles.rest}>
          <Text
            aria-live="polite"
            style={[typeStyle('body'), styles.words, { color: left > 0 ? c.ink : c.meta }]}
          >
            {line}
          </Text>
          {left > 0 ? (
            <Button variant="mini" title={words.restSkip} onPress={() => setRestEnd(null)} />
          ) : null}
        </View>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  cue: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  words: { flex: 1, minWidth: 0 },
  pills: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  rest: { flexDirection: 'row', alignItems: 'center', gap: 10, minHeight: 34 },
});
