/*
 * Draws batches as rows for the lists of this feature, along with the small texts and the tag that
 * such a row needs. The phone list splits the batches into mine and open ones and hands each group
 * to BatchList, which shows them through FirstRows and makes one row for each. A row only reads
 * its batch and leads to the batch's page; joining is done there too, asked for in the address.
 * Fee and seat texts come from hooks that return a function, so one call of the hook can serve
 * many batches.
 */
import { useRouter } from 'expo-router';
import { StyleSheet, View } from 'react-native';

import { asInIndia } from '@/contract/agreed/indiaDates';
import type { Batch } from '@/contract/batches';
import { useDay } from '@/core/clock/useTimely';
import { hasEnded } from '@/core/format/batchEnd';
import { inIndia } from '@/core/format/inIndia';
import { rupees } from '@/core/format/rupees';
import { useLocale } from '@/core/locale/useLocale';
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { ProgressBar } from '@/kit/figures/ProgressBar';
import { CalendarDate } from '@/kit/figures/CalendarDate';
import { Tag } from '@/kit/marks/Tag';
import { FirstRows } from '@/kit/list/FirstRows';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Stack } from '@/kit/page/Stack';
import { Row } from '@/kit/rows/Row';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';
import { toHref } from '@/shell/toHref';

import { scheduleLabel } from '../batchLabels';
import { useLanguageTag } from './languages';
import { splitBatches } from './splitBatches';

/**
 * The last part is appended as it stands, so it can be a further path or a query: "?join=1" gives
 * "/community/c1/batches/b1?join=1".
 */
export const batchHref = (communityId: string, batchId: string, page = '') =>
  toHref(`/community/${communityId}/batches/${batchId}${page}`);

export function useFeeText() {
  const words = useStrings().nicheB.batch;
  return ({ feePaise, feeMode }: Batch) => {
    // Comes before the mode, so a fee of 0 is never worded as a sum once or per month.
    if (feePaise === 0) return words.free;
    return feeMode === 'one_time' ? words.oneFee(rupees(feePaise)) : words.perMonth(rupees(feePaise));
  };
}

export function useSeatsText() {
  const words = useStrings().nicheB.batch;
  const now = useDay();
  return (batch: Batch) => {
    const { capacity, seatsLeft } = batch;
    // Null means that there is nothing to say: the batch has no limit, or it is over and its free
    // seats no longer matter.
    if (capacity === null || hasEnded(batch, now)) return null;
    return seatsLeft === 0 ? words.full : words.seatsLeft(seatsLeft ?? 0);
  };
}

/** Of the next class, on India's calendar like the weekdays beside it. */
export const nextDay = ({ nextSession, startsOn }: Batch) =>
  nextSession ? asInIndia(nextSession.startsAt) : startsOn;

/** How my place in a batch stands. */
export function PlaceTag({ batch }: { batch: Batch }) {
  const {
    batches,
    nicheA: { danceBatches },
    nicheB,
    offers,
    yourDay,
  } = useStrings();
  const isOver = hasEnded(batch, useDay());
  const { myPlaceStatus, mustPay, status } = batch;
  // The order decides, as several of these can hold at once. The end outweighs everything, and a
  // payment that is owed outweighs a place that is already active. Draft is told only to somebody
  // without one of the three kinds of place.
  if (isOver) return <Tag label={offers.ended} />;
  if (mustPay) return <Tag tone="gold" label={yourDay.toPay} />;
  if (myPlaceStatus === 'active') return <Tag tone="mint" label={danceBatches.youreIn} />;
  if (myPlaceStatus === 'pending') return <Tag tone="soft" label={nicheB.batch.requestSent} />;
  if (myPlaceStatus === 'waitlisted') return <Tag tone="soft" label={nicheB.cohort.onWaitlist} />;
  return status === 'draft' ? <Tag label={batches.status.draft} /> : null;
}

interface BatchRowProps {
  communityId: string;
  batch: Batch;
  /** Offers to join at once. */
  joins?: boolean;
}

/** One batch in any list: when it meets, what it costs, how many seats are left. */
function BatchRow({ communityId, batch, joins = false }: BatchRowProps) {
  const { c } = useTheme();
  const router = useRouter();
  const strings = useStrings();
  const lang = useLocale();
  const tagOf = useLanguageTag();
  const feeOf = useFeeText();
  const seatsOf = useSeatsText();
  // Null hides both the bar and the line of text below it.
  const seats = seatsOf(batch);
  // Empty parts are dropped before joining, so a batch without a language tag ends with its fee
  // and not with a loose dot.
  const terms = [feeOf(batch), tagOf(batch.languages)].filter(Boolean).join(' · ');
  // Abroad, the hours are marked as India's, since the schedule holds a bare clock time without a
  // zone.
  const hours = inIndia(scheduleLabel(batch.schedule, strings, lang), strings);
  const facts = [hours, terms].filter(Boolean).join('\n');
  return (
    <Row
      wrap
      chevron={!joins}
      leading={<CalendarDate iso={nextDay(batch)} />}
      title={batch.name}
      meta={
        <View style={{ gap: 6 }}>
          <Text style={[typeStyle('rowSub'), { color: c.meta }]}>{facts}</Text>
          {batch.capacity && seats ? (
            <ProgressBar
              value={batch.seatsTaken / Math.max(1, batch.capacity)}
              tone="scarce"
              height={4}
              accessibilityLabel={seats}
            />
          ) : null}
          <View style={styles.state}>
            {joins ? null : <PlaceTag batch={batch} />}
            {seats ? (
              <Text style={[typeStyle('metaSm'), { color: c.meta }]}>
                {joins && batch.seatsLeft === 0 ? strings.batches.full : seats}
              </Text>
            ) : null}
          </View>
        </View>
      }
      right={
        joins ? (
          <Button
            variant="mini"
            miniTone="p"
            title={strings.nicheB.batch.join}
            onPress={() => router.push(batchHref(communityId, batch.id, '?join=1'))}
          />
        ) : null
      }
      onPress={() => router.push(batchHref(communityId, batch.id))}
    />
  );
}

const styles = StyleSheet.create({
  state: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 8 },
});

/** The plain list of members on phones. */
export function BatchesPhoneList({
  communityId,
  batches,
}: {
  communityId: string;
  batches: readonly Batch[];
}) {
  const words = useStrings().batches;
  // The open group gets its heading only below a group of mine; alone on the page it needs nothing
  // to set it apart.
  const { mine, open } = splitBatches(batches);
  return (
    <Stack>
      {mine.length > 0 ? <SectionLabel text={words.yours} /> : null}
      {mine.length > 0 ? <BatchList communityId={communityId} batches={mine} /> : null}
      {mine.length > 0 && open.length > 0 ? <SectionLabel text={words.open} /> : null}
      {open.length > 0 ? <BatchList joins communityId={communityId} batches={open} /> : null}
    </Stack>
  );
}

interface BatchListProps {
  communityId: string;
  batches: readonly Batch[];
  /**
   * Offers joining in each row except drafts. Those rows swap the chevron and the place tag for a
   * button, but a press elsewhere on the row still opens the batch.
   */
  joins?: boolean;
}

/**
 * Rows are built only for what FirstRows passes on, not for the whole list. A draft loses its join
 * button here, so callers can pass mixed batches.
 */
export const BatchList = ({ communityId, batches, joins }: BatchListProps) => (
  <FirstRows rows={batches}>
    {(shown) => (
      <Card kind="list" divided>
        {shown.map((batch) => (
          <BatchRow
            key={batch.id}
            communityId={communityId}
            batch={batch}
            joins={joins && batch.status !== 'draft'}
          />
        ))}
      </Card>
    )}
  </FirstRows>
);
