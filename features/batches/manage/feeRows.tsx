/*
 * Draws the fees of a batch: an open one as a single row that can be waived, the settled ones as a
 * list, newest first, with a refund or an undo where that is possible. `isOpenFee` draws the line
 * between them, so a status added there disappears from the settled list. Both kinds of row share
 * `feeTitle` and read alike. No fee is changed here: a press calls what the caller passed in, and
 * the list redraws from `members`.
 */
import { useState } from 'react';

import type { BatchFee, FeeStatus, RosterPlace } from '@/contract/batches';
import { byText } from '@/core/format/byText';
import { dayMonth, INDIA, monthName } from '@/core/format/dates/dayWords';
import { dotted } from '@/core/format/dotted';
import { refundedWords } from '@/core/format/refunded';
import { rupees } from '@/core/format/rupees';
import { useStrings } from '@/core/locale/useStrings';
import { copyText } from '@/device/links/clipboard';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { showToast } from '@/kit/dialogs/showToast';
import { KitIcon } from '@/kit/icons/KitIcon';
import { FirstRows } from '@/kit/list/FirstRows';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Stack } from '@/kit/page/Stack';
import { Tag } from '@/kit/marks/Tag';
import { Row } from '@/kit/rows/Row';
import { useTheme } from '@/kit/theme/useTheme';

import { namesIn } from './placeNames';

/** Has a seat, also while it is paused. */
export const isIn = ({ status }: RosterPlace) => status === 'active' || status === 'paused';

/**
 * A failed payment still leaves the fee to be paid, so it counts as open and stays out of the
 * settled list.
 */
export const isOpenFee = ({ status }: Pick<BatchFee, 'status'>) => status === 'due' || status === 'failed';

/** The number that a member of a class by phone shares: a press copies it. */
export function PhoneButton({ phone }: { phone: string }) {
  const { copied } = useStrings().batches.run;
  async function copy() {
    // The toast waits for the result, so it does not claim a copy that did not happen.
    if (await copyText(phone)) showToast(copied, { icon: 'check' });
  }
  return <Button variant="mini" kitIcon="copy" title={phone} onPress={() => void copy()} />;
}

/** "Riya · March · ₹800": whoever pays late pays for two months within days. */
const feeTitle = (name: string, fee: BatchFee, isMonthly: boolean) =>
  dotted(name, isMonthly && !fee.forFirstClass && monthName(fee.period, INDIA), rupees(fee.amountPaise));

interface OpenFeeRowProps {
  name: string;
  fee: BatchFee;
  isMonthly: boolean;
  /**
   * Without it the row has no button.
   */
  onWaive?: () => void;
}

export function OpenFeeRow({ name, fee, isMonthly, onWaive }: OpenFeeRowProps) {
  const { c } = useTheme();
  const { batches, nicheB } = useStrings();
  const words = nicheB.manageBatch;
  const due = dayMonth(fee.dueAt, INDIA);
  const isFailed = fee.status === 'failed';
  // A failed fee names the day of the pause if one is set, one that is merely due names the last
  // reminder. `remindedAt` is not shown for a failed fee, nor `pausesAt` for one that is due.
  const meta = isFailed
    ? fee.pausesAt
      ? words.failedPauses(due, dayMonth(fee.pausesAt, INDIA))
      : words.failedOn(due)
    : fee.remindedAt
      ? words.dueReminded(due, dayMonth(fee.remindedAt, INDIA))
      : words.dueNotReminded(due);
  return (
    <Row
      wrap
      leading={
        <KitIcon name={isFailed ? 'alert' : 'clock'} size={24} color={isFailed ? c.red.ink : c.ink2} />
      }
      title={feeTitle(name, fee, isMonthly)}
      meta={meta}
      right={onWaive ? <Button variant="mini" title={batches.waive} onPress={onWaive} /> : null}
    />
  );
}

const SHOWN = 5;
/**
 * The day a fee is sorted by and the day its row shows. A fee that was paid and later resolved
 * goes by the later step; the due date steps in where neither is known.
 */
const settledAt = ({ resolvedAt, paidAt, dueAt }: BatchFee) => resolvedAt ?? paidAt ?? dueAt;

interface SettledFeesProps {
  members: readonly RosterPlace[];
  isMonthly: boolean;
  /**
   * A row for which this is true gets a label in place of a button, whatever its status.
   */
  isOwn: (place: RosterPlace) => boolean;
  /** For those who may send money back. */
  onRefund?: (place: RosterPlace, fee: BatchFee) => void;
  /** The wrong one was let off. */
  onUndo: (place: RosterPlace, fee: BatchFee) => void;
}

/** What has come in so far, or was let go; what was paid can go back. */
export function SettledFees({ members, isMonthly, isOwn, onRefund, onUndo }: SettledFeesProps) {
  const strings = useStrings();
  const { batches, details, nicheB } = strings;
  const words = nicheB.batch;
  const [all, setAll] = useState(false);
  // Each fee is paired with its place, because the buttons have to hand back both. `b` goes before
  // `a` to put the latest first.
  const settled = members
    .flatMap((place) => place.fees.filter((fee) => !isOpenFee(fee)).map((fee) => ({ place, fee })))
    .toSorted((a, b) => byText(settledAt(b.fee), settledAt(a.fee)));
  // The hooks stand above this return, since React needs the same ones on every draw, also when
  // the list is empty.
  if (settled.length === 0) return null;
  const nameOf = namesIn(members);
  /** What can still be done about it stands in place of the word for it. */
  const actOn = (place: RosterPlace, { status }: BatchFee) => {
    // The order matters: one's own place is ruled out before the status is looked at. A paid fee
    // without `onRefund` gives undefined, which leads to the label just as null does.
    if (isOwn(place)) return null;
    if (status === 'paid') return onRefund && { title: batches.refund, act: onRefund };
    // Whoever has left is not asked again, so their waived fee keeps its label.
    return status === 'waived' && isIn(place) ? { title: details.undo, act: onUndo } : null;
  };
  // Partial on purpose: a status without a word here is shown as closed.
  const labels: Partial<Record<FeeStatus, string>> = {
    paid: words.paid,
    waived: words.waived,
    refunded: words.refunded,
  };
  // With seven fees the heading counts 7 and five rows are passed on. After a press on "show all",
  // `slice` gets undefined as its end and returns the whole list, and the button goes.
  return (
    <Stack>
      <SectionLabel
        text={batches.feesPast}
        count={settled.length}
        {...(!all && settled.length > SHOWN && { action: batches.run.showAll, onAction: () => setAll(true) })}
      />
      <FirstRows rows={settled.slice(0, all ? undefined : SHOWN)}>
        {(shown) => (
          <Card kind="list" divided>
            {shown.map(({ place, fee }) => {
              // Also decides the line below the title: where the undo button takes the place of
              // the "waived" label, that word moves into `meta`, so the row still says what
              // happened.
              const action = actOn(place, fee);
              return (
                <Row
                  key={fee.id}
                  wrap
                  title={feeTitle(nameOf(place), fee, isMonthly)}
                  meta={dotted(
                    dayMonth(settledAt(fee), INDIA),
                    fee.status === 'paid' && refundedWords(fee.refundedPaise, strings),
                    fee.status === 'waived' && action && words.waived,
                    fee.resolvedNote,
                  )}
                  right={
                    action ? (
                      <Button variant="mini" title={action.title} onPress={() => action.act(place, fee)} />
                    ) : (
                      <Tag tone="soft" label={labels[fee.status] ?? words.closed} />
                    )
                  }
                />
              );
            })}
          </Card>
        )}
      </FirstRows>
    </Stack>
  );
}
