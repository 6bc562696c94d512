/*
 * Draws the plan's list: a summary bar, and a pressable card for each item. PlanCards holds the
 * router and the prefetcher and hands them down as two callbacks, so a card reports its item and
 * knows nothing of routes. The start of a press warms the item's href, and the completed press
 * pushes that same href. What a card says comes from its item and the reader's language, except
 * for the lateness of its note, which follows the clock.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import type { WhatsOnPlanItem } from '@/contract/whatsOn';
import { useTimely } from '@/core/clock/useTimely';
import { dotted } from '@/core/format/dotted';
import { inIndia } from '@/core/format/inIndia';
import { shortDateTime } from '@/core/format/shortDate';
import { useStrings } from '@/core/locale/useStrings';
import { usePrefetch, useWarmRouter } from '@/core/prefetch/usePrefetch';
import { Logo } from '@/kit/marks/Logo';
import { Tag } from '@/kit/marks/Tag';
import { Press } from '@/kit/press/Press';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

import { dayWords } from '../detail/detailWords';
import { woImg } from '../woImg';
import { clock, dayMonth, momentThere } from '../words/clock';
import { useWords } from '../words/useWords';

/**
 * When the two texts don't fit side by side, the left one is cut short: it may shrink, while the
 * right one keeps its full width. A null, missing or empty right text leaves the left one alone in
 * the bar.
 */
export function PlanSummary({ left, right }: { left: string; right?: string | null }) {
  const { c } = useTheme();
  return (
    <View style={[styles.summary, { backgroundColor: c.sheet }]}>
      <Text weight="bold" numberOfLines={1} style={[styles.sum, styles.shrinks]}>
        {left}
      </Text>
      {right ? (
        <Text weight="medium" tone="meta" numberOfLines={1} style={styles.sum}>
          {right}
        </Text>
      ) : null}
    </View>
  );
}

/**
 * A plan item with its route already worked out by the caller, since the cards here never build
 * one.
 */
export interface PlanCardItem extends WhatsOnPlanItem {
  href: string;
}

interface PlanCardProps {
  item: PlanCardItem;
  onOpen: (item: PlanCardItem) => void;
  onWarm: (item: PlanCardItem) => void;
}

/**
 * Keyed by the item's status, like words.planStatus: a new status needs an entry in both, or its
 * tag has no tone or no label.
 */
const TONES = {
  booked: 'mint',
  to_pay: 'danger',
  waitlisted: 'gold',
  reminder: 'gold',
  done: 'plain',
} as const;

export const PlanCard = memo(function PlanCard({ item, onOpen, onWarm }: PlanCardProps) {
  const { c } = useTheme();
  const strings = useStrings();
  const { words, hindi } = useWords();
  const { community, startsAt, where, note, status } = item;
  // Late begins at the due moment itself, because of the <=. Without a note it is false, and the
  // warning text isn't drawn at all.
  const isLate = useTimely((now) => note !== null && Date.parse(note.dueOn) <= now);
  // An online item needs no address. Otherwise an empty venue gives way to the city as a missing
  // one does, because of ||.
  const place = where.mode === 'online' ? words.online : where.venue || where.city;
  // Day and hour are both told from this one moment. Taking one of them from the raw startsAt
  // could put an Indian hour beside the phone's day for an in-person item.
  const start = momentThere(startsAt, where);
  const time = clock(start, hindi);
  // An all-day item tells its day and place without an hour. The hour passes through inIndia just
  // where momentThere has moved it, so the two tests of in_person must stay alike.
  const hour = item.allDay ? null : where.mode === 'in_person' ? inIndia(time, strings) : time;
  return (
    <Press
      feel="wide"
      role="button"
      onPressIn={() => onWarm(item)}
      onPress={() => onOpen(item)}
      style={[styles.card, { backgroundColor: c.sheet }]}
    >
      <View style={styles.top}>
        <Logo size={20} name={community.name} uri={woImg(community.avatarKey)} of={community} />
        <Text variant="note" tone="meta" numberOfLines={1} style={styles.who}>
          {dotted(community.name, item.creator?.name)}
        </Text>
        <Tag label={words.planStatus[status]} tone={TONES[status]} />
      </View>
      <Text numberOfLines={2} style={typeStyle('row')}>
        {item.title}
      </Text>
      <Text variant="m" numberOfLines={2} style={styles.meta}>
        {dotted(dayWords(start, hindi), hour, place)}
      </Text>
      {note && (
        <Text variant="caption" tone="warning" style={styles.meta}>
          {isLate ? words.wasDueOn(dayMonth(note.dueOn, hindi)) : words.dueOn(shortDateTime(note.dueOn))}
        </Text>
      )}
    </Press>
  );
});

export function PlanCards({ items }: { items: readonly PlanCardItem[] }) {
  const router = useWarmRouter();
  const prefetch = usePrefetch();
  const open = ({ href }: PlanCardItem) => router.push(href);
  const warm = ({ href }: PlanCardItem) => prefetch(href);
  return items.map((item) => <PlanCard key={item.key} item={item} onOpen={open} onWarm={warm} />);
}

const styles = StyleSheet.create({
  summary: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    gap: 10,
    borderRadius: 22,
    paddingVertical: 13,
    paddingHorizontal: 16,
    marginBottom: 8,
  },
  sum: { fontSize: 14.5, lineHeight: 18, flexShrink: 0 },
  shrinks: { flexShrink: 1 },
  card: { borderRadius: 22, paddingVertical: 14, paddingHorizontal: 16, marginBottom: 8 },
  top: { flexDirection: 'row', alignItems: 'center', gap: 8, marginBottom: 8 },
  who: { flex: 1 },
  meta: { marginTop: 2 },
});
