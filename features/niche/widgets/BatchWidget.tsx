/*
 * Draws the card of one batch: its next session, a strip of weekdays, the attendance, open fees
 * and a button to the batch's page. Session and attendance arrive ready in `data`; the fees are
 * read here by useBatchFees, for someone who has joined a batch that costs something. Parts
 * without data are left out. The paid mark and the fee rows exclude each other, since isPaid
 * demands that no open fee was found.
 */
import { useRouter } from 'expo-router';
import { StyleSheet, View } from 'react-native';

import type { Batch } from '@/contract/batches';
import { INDIA, weekdayDay } from '@/core/format/dates/dayWords';
import { useStrings } from '@/core/locale/useStrings';
import { AttendanceSquares } from '@/features/batches/AttendanceSquares';
import { WEEKDAYS } from '@/features/batches/batchLabels';
import { useBatch, useMyFees } from '@/features/batches/batchReads';
import { clockInIndia, sched } from '@/features/batches/dateWords';
import { feePart } from '@/features/batches/feePart';
import { FeeRow } from '@/features/batches/FeeRow';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { font } from '@/kit/theme/font';
import { useTheme } from '@/kit/theme/useTheme';
import { toHref } from '@/shell/toHref';

import { WidgetHead } from './pieces/WidgetHead';
import { WidgetMini } from './pieces/WidgetMini';
import { WidgetSheet } from './pieces/WidgetSheet';
import { widgetStyles } from './pieces/widgetStyles';
import type { BatchWidgetData } from './useBatchWidget';

interface BatchWidgetProps {
  communityId: string;
  data: BatchWidgetData;
}

/** A batch's week, with the member's month in it and their fee. */
export function BatchWidget({ communityId, data }: BatchWidgetProps) {
  const { c } = useTheme();
  const strings = useStrings();
  const texts = strings.batches.widget;
  const router = useRouter();
  const { batch, joined, participantName, nextSession, toldNext, marks, got, held } = data;
  const { fees, isPaid } = useBatchFees(communityId, data);
  const sub = [widgetStyles.sub, { color: c.meta }];
  // Day and clock must use the same zone: a class at 00:30 on Thursday in India is still 19:00 on
  // Wednesday in UTC.
  const when =
    nextSession &&
    `${weekdayDay(nextSession.startsAt, INDIA)}, ${clockInIndia(nextSession.startsAt, strings)}`;
  return (
    <WidgetSheet>
      <WidgetHead
        icon="calendar"
        caption={[joined ? texts.mine : texts.open, participantName].filter(Boolean).join(' · ')}
        right={isPaid ? <Text style={[widgetStyles.sub, { color: c.mint.ink }]}>{texts.paid}</Text> : null}
      />
      <View style={styles.words}>
        <Text role="heading" style={widgetStyles.titleLarge}>
          {batch.name}
        </Text>
        {when ? <Text style={sub}>{toldNext ? texts.willMiss(when) : texts.next(when)}</Text> : null}
      </View>
      <WeekStrip batch={batch} />
      {held > 0 ? (
        <View style={styles.month}>
          <Text style={sub}>{texts.attended(got, held)}</Text>
          <AttendanceSquares marks={marks} />
        </View>
      ) : null}
      {fees.map((row) => (
        <View key={row.fee.id} style={[styles.fee, { borderColor: c.hairline }]}>
          <FeeRow communityId={communityId} oneTime={batch.feeMode === 'one_time'} {...row} />
        </View>
      ))}
      <View style={widgetStyles.actions}>
        <WidgetMini
          title={joined ? texts.see : texts.join}
          solid={!joined}
          onPress={() => router.push(toHref(`/community/${communityId}/batches/${batch.id}`))}
        />
      </View>
    </WidgetSheet>
  );
}

/** The oldest open fee of each place that still runs. */
function useBatchFees(communityId: string, { batch, joined }: BatchWidgetData) {
  // Hooks cannot be skipped, so this flag goes into both reads. When it is false the places stay
  // empty, and neither a fee nor the paid mark appears.
  const pays = joined && batch.feePaise > 0;
  const myPlaces = useBatch(communityId, batch.id, pays).data?.myPlaces;
  const all = useMyFees(communityId, pays).data ?? [];
  // A paused place still counts. A place with any other status is dropped, and with it whatever
  // fee it has open.
  const places = (pays && myPlaces?.filter(({ status }) => status === 'active' || status === 'paused')) || [];
  // Someone may hold several places in one batch, and each gives at most one row. With fees due on
  // 5 May and 5 June only the one of May is shown; June's follows once May's is no longer open. A
  // failed payment counts as open. The empty array makes flatMap drop a place that owes nothing.
  const fees = places.flatMap(({ placeId, status }) => {
    const [fee] = all
      .filter((each) => each.placeId === placeId && (each.status === 'due' || each.status === 'failed'))
      .toSorted((a, b) => Date.parse(a.dueAt) - Date.parse(b.dueAt));
    return fee ? { fee, paused: status === 'paused', part: feePart(batch, fee, all) } : [];
  });
  // `every` is true for an empty list, so without the check on places the mark would show before
  // they have loaded. `fees` is empty as well while the fees load, which is why each place's
  // current fee must itself say paid.
  const isPaid =
    fees.length === 0 && places.length > 0 && places.every(({ currentFee }) => currentFee?.status === 'paid');
  return { fees, isPaid };
}

/**
 * Fills the days on which the batch meets, and draws nothing when there are none. A screen reader
 * meets the strip as one image that names only those days.
 */
function WeekStrip({ batch }: { batch: Batch }) {
  const { c } = useTheme();
  const { dayShort } = useStrings().batches;
  // Filtering WEEKDAYS, not reading the schedule's own list, keeps the spoken days in the order of
  // the week.
  const days = WEEKDAYS.filter((day) => sched(batch).days.includes(day));
  if (days.length === 0) return null;
  return (
    <View accessible role="img" aria-label={days.map((day) => dayShort[day]).join(', ')} style={styles.week}>
      {WEEKDAYS.map((day) => {
        const meets = days.includes(day);
        return (
          <View key={day} style={[styles.day, { backgroundColor: meets ? c.primarySolid : c.inset }]}>
            <Text numberOfLines={1} style={[styles.dayName, { color: meets ? '#FFFFFF' : c.meta }]}>
              {dayShort[day]}
            </Text>
          </View>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  words: { gap: 2 },
  week: { flexDirection: 'row', gap: 6 },
  day: { flex: 1, height: 30, borderRadius: 8, alignItems: 'center', justifyContent: 'center' },
  dayName: { ...typeStyle('caption'), fontFamily: font.rn.bold },
  month: { gap: 6 },
  fee: { borderTopWidth: 1, paddingTop: 10 },
});
