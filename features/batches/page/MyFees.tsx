/*
 * Shows a member's whole fee history for one batch, split into what is still owed and what is
 * over. MyFees filters the community's fees by batch and draws the open ones as FeeRow, which is
 * given what it needs for payment, and the rest as PastFee. BatchFrame supplies the batch that
 * both kinds of row need for their wording. With no fees to show, the list state stands in, and it
 * takes the query itself, so loading and failure are told there as well as an empty list.
 */
import { StyleSheet, View } from 'react-native';

import type { BatchDetail, BatchFee } from '@/contract/batches';
import { dayMonth, INDIA, monthName } from '@/core/format/dates/dayWords';
import { dotted } from '@/core/format/dotted';
import { refundedWords } from '@/core/format/refunded';
import { rupees } from '@/core/format/rupees';
import { useStrings } from '@/core/locale/useStrings';
import { Card } from '@/kit/cards/Card';
import { KitIcon } from '@/kit/icons/KitIcon';
import type { KitIconName } from '@/kit/icons/kitIcons';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Stack } from '@/kit/page/Stack';
import { Row } from '@/kit/rows/Row';
import { EmptyState } from '@/kit/states/EmptyState';
import { ListState } from '@/kit/states/ListState';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';
import { useNow } from '@/kit/useNow';

import { useMyFees } from '../batchReads';
import { feePart } from '../feePart';
import { FeeRow } from '../FeeRow';
import { feeTitle } from '../feeTitle';
import { useBatchPeople } from '../useBatchPeople';
import type { BatchIds } from './batchCalls';
import { BatchFrame } from './BatchFrame';
import { ClosesToMe } from './ClosesToMe';
import { isPausedBy } from './places';

const isOpen = ({ status }: BatchFee) => status === 'due' || status === 'failed';

/** All that I owed for a batch, and how it was settled. */
export function MyFees(ids: BatchIds) {
  const words = useStrings().batches;
  const now = useNow();
  const query = useMyFees(ids.communityId);
  // While the query has no data this is empty as well, which is why the branch for no fees passes
  // the query on and not just the empty words.
  const fees = query.data?.filter(({ batchId }) => batchId === ids.batchId) ?? [];
  const open = fees.filter(isOpen);
  // The exact opposite of open, so each fee lands in one list and none is lost. A status that is
  // not known here ends up among the past ones.
  const past = fees.filter((fee) => !isOpen(fee));
  return (
    <BatchFrame {...ids} title={words.fees}>
      {(batch) => (
        <Stack>
          {open.length > 0 ? <SectionLabel first text={words.feesOpen} /> : null}
          {open.length > 0 && batch.closesToMe ? <ClosesToMe at={batch.closesToMe} /> : null}
          {open.length > 0 ? (
            <Card style={{ gap: 16 }}>
              {open.map((fee) => (
                <FeeRow
                  key={fee.id}
                  communityId={ids.communityId}
                  fee={fee}
                  oneTime={batch.feeMode === 'one_time'}
                  part={feePart(batch, fee, fees)}
                  paused={isPausedBy(batch, fee, now)}
                />
              ))}
            </Card>
          ) : null}
          {past.length > 0 ? <SectionLabel text={words.feesPast} /> : null}
          {past.length > 0 ? (
            <Card kind="list" divided>
              {past.map((fee) => (
                <PastFee key={fee.id} communityId={ids.communityId} batch={batch} fee={fee} fees={fees} />
              ))}
            </Card>
          ) : null}
          {fees.length === 0 ? (
            <ListState
              query={query}
              empty={<EmptyState kitIcon="rupee" title={words.feesNone} body={words.feesNoneBody} />}
            />
          ) : null}
        </Stack>
      )}
    </BatchFrame>
  );
}

/**
 * Statuses without an entry, paid among them, fall back to "arrowout" in PastFee.
 */
const MARKS: Partial<Record<BatchFee['status'], KitIconName>> = { refunded: 'arrowin', waived: 'gift' };

interface PastFeeProps {
  communityId: string;
  batch: BatchDetail;
  fee: BatchFee;
  /**
   * The batch's fees, open ones included, because feePart places this fee among them.
   */
  fees: readonly BatchFee[];
}

/**
 * Looks up the words for a status in small tables and falls back to the closed wording when there
 * is no entry, so a status outside paid, waived and refunded still gives a full row.
 */
function PastFee({ communityId, batch, fee, fees }: PastFeeProps) {
  const { c } = useTheme();
  const strings = useStrings();
  const { batches, nicheB } = strings;
  const words = nicheB.batch;
  const { creatorFirst } = useBatchPeople(communityId);
  const { status, amountPaise, paidAt, dueAt, resolvedAt, resolvedNote, period, participantName } = fee;
  // Money that came back is set apart in several places at once: the plus sign, the mint colours,
  // and the note, which goes into the title. For a waived fee the note goes into the line below.
  const isBack = status === 'refunded';
  // The sum is shown only where money moved. A paid fee of 150000 paise reads as minus 1,500
  // rupees and a refunded one as plus 1,500; a waived or closed one shows zero without a sign.
  const amount = rupees(status === 'paid' || isBack ? amountPaise : 0);
  const kind = { oneTime: batch.feeMode === 'one_time', part: feePart(batch, fee, fees) };
  const title = feeTitle(fee, kind, monthName(period, INDIA), batches);
  // All three entries are built for every fee, whatever its status, so each date needs a fallback.
  // A waived fee with no paidAt still fills the paid entry, from dueAt, though that text is never
  // shown.
  const meta = {
    paid: words.paidOn(dayMonth(paidAt ?? dueAt, INDIA)),
    waived: [words.waivedBy(creatorFirst), resolvedNote].filter(Boolean).join(' · '),
    refunded: words.backOn(dayMonth(resolvedAt ?? paidAt ?? dueAt, INDIA)),
  };
  // A fee can keep the status paid and still have a refunded amount. refundedWords speaks first
  // then, and plain "paid" is used when it has nothing to say.
  const state = {
    paid: refundedWords(fee.refundedPaise, strings) ?? words.paid,
    waived: words.waived,
    refunded: words.refunded,
  };
  // The cast quiets the type checker and checks nothing at run time. Lookups with this key can
  // give undefined, so they need their ?? fallback.
  const known = status as keyof typeof state;
  return (
    <Row
      wrap
      leading={
        <View style={[styles.mark, { backgroundColor: isBack ? c.mint.tint : c.inset }]}>
          <KitIcon name={MARKS[status] ?? 'arrowout'} size={18} color={isBack ? c.mint.ink : c.ink2} />
        </View>
      }
      title={dotted(title, participantName, isBack && resolvedNote)}
      meta={meta[known] ?? words.closedMeta}
      right={
        <View style={{ alignItems: 'flex-end' }}>
          <Text style={[typeStyle('value'), { color: isBack ? c.mint.ink : c.ink }]}>
            {isBack ? `+${amount}` : status === 'paid' ? `−${amount}` : amount}
          </Text>
          <Text
            style={[
              typeStyle('metaSm'),
              { color: { paid: c.mint.ink, refunded: c.primary }[status as string] ?? c.meta },
            ]}
          >
            {state[known] ?? words.closed}
          </Text>
        </View>
      }
    />
  );
}

const styles = StyleSheet.create({
  mark: {
    width: 36,
    height: 36,
    borderRadius: 12,
    borderCurve: 'continuous',
    alignItems: 'center',
    justifyContent: 'center',
  },
});
