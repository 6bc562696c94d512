import { useState } from 'react';

import type { BatchDetail } from '@/contract/batches';
import { platformTime } from '@/core/clock/platformTime';
import { rupees } from '@/core/format/rupees';
import { useLocale } from '@/core/locale/useLocale';
import { useStrings } from '@/core/locale/useStrings';
import { FormCard } from '@/kit/fields/FormCard';
import { FormRow } from '@/kit/fields/FormRow';
import { Stack } from '@/kit/page/Stack';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

import { istMonth, joinedWithAnd, monthLabel } from '../batchLabels';
import { useTeacher } from '../useTeacher';
import { ClosesToMe } from './ClosesToMe';
import { firstClassPaise } from './places';
import { weekOfCohort } from '../weeks';

function useTermRows(batch: BatchDetail) {
  const { joinTerms: terms, instalments, upcomingFee, feePaise, trial } = batch;
  const { batches: words, nicheB } = useStrings();
  const lang = useLocale();
  const teacher = useTeacher();
  const row = words.termsRow;
  const [openedAt] = useState(() => platformTime());
  const firstClass = firstClassPaise(batch);
  const rows: [label: string, text: string][] = [];
  if (!terms) {
    rows.push([row.today, words.termsFree]);
  } else {
    // Saved answers may not have the children yet.
    const { lapseDays, onApproval, firstPeriod, graceDays, paidFor = [] } = terms;
    const first = rupees(terms.firstAmountPaise);
    const parts = instalments ?? 1;
    const triesOut = trial.kind === 'free';
    const nothingYet = terms.hasPaid
      ? words.termsPaid
      : onApproval
        ? [words.termsTodayApproval(teacher, lapseDays), triesOut && words.termsDaysAfterFree]
            .filter(Boolean)
            .join(' ')
        : firstClass
          ? words.termsFirstClass(rupees(firstClass), first, lapseDays)
          : triesOut && words.termsAfterFree(first, lapseDays);
    // Of children who come back, those whose place is paid for still.
    const forChildren = paidFor.length > 0 && words.termsPaidFor(joinedWithAnd(paidFor));
    const today = (now: string) => [nothingYet || now, forChildren].filter(Boolean).join(' ');
    if (terms.oneTime) {
      const now =
        parts > 1 ? words.termsFirstPart(first, parts, lapseDays) : words.termsOnce(first, lapseDays);
      // Whoever joins late pays the same: they read how late it is.
      const { week, of } = weekOfCohort(batch, openedAt);
      const begun = week > 0 && of !== null && of > 1 && nicheB.cohort.weekOf(week, of);
      rows.push([row.today, [today(now), begun].filter(Boolean).join('\n')]);
      if (parts > 1) rows.push([row.later, words.termsLaterParts(parts)], [row.missPart, words.termsMiss]);
      rows.push([row.leave, words.termsLeaveOnce]);
    } else {
      const month = monthLabel(firstPeriod, lang);
      const now = terms.coversRestOfThisMonth
        ? words.termsTodayRest(first, month, monthLabel(istMonth(openedAt), lang), lapseDays)
        : words.termsToday(first, month, lapseDays);
      const monthly = rupees(upcomingFee?.feePaise ?? feePaise);
      rows.push(
        [row.today, today(now)],
        [row.monthly, words.termsMonthly(monthly, graceDays)],
        [row.miss, words.termsMiss],
        [row.leave, words.termsLeave],
      );
    }
  }
  if (trial.kind === 'free') rows.push([words.trialLabel, words.trialLine.free]);
  if (firstClass) rows.push([words.trialLabel, words.trialLine.paid(rupees(firstClass))]);
  return rows;
}

/** What joining costs, today and later. */
export function Terms({ batch }: { batch: BatchDetail }) {
  const { c } = useTheme();
  return (
    <Stack>
      {batch.closesToMe ? <ClosesToMe at={batch.closesToMe} /> : null}
      <FormCard title={useStrings().batches.termsTitle}>
        {useTermRows(batch).map(([label, text]) => (
          <FormRow key={label} label={label}>
            <Text style={[typeStyle('body'), { color: c.ink }]}>{text}</Text>
          </FormRow>
        ))}
      </FormCard>
    </Stack>
  );
}
