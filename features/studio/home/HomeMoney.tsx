/*
 * Shows a community's earnings for a chosen period, what is ready or held, and the latest money
 * lines. The summary gives the balances and the 30-day figure; the statement, read again for each
 * period, gives the lines and the other totals. A notice appears while a changed account pauses
 * payouts. The period and whether the list is unfolded are local state.
 */
import { useInfiniteQuery, useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { View } from 'react-native';

import { homeTime } from '@/core/format/homeTime';
import { groupConsultMinutes, salesTrend } from '@/core/format/ledgerLines';
import { wholeRupees } from '@/core/format/money';
import { shortDate } from '@/core/format/shortDate';
import { useLocale } from '@/core/locale/useLocale';
import { useStrings } from '@/core/locale/useStrings';
import { earningsQuery, earningsStatementQuery, myPayoutsQuery } from '@/core/queries/earnings';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { MoneyCard } from '@/kit/cards/MoneyCard';
import { Note } from '@/kit/cards/Note';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Segmented } from '@/kit/choices/Segmented';
import { MoneyRow } from '@/kit/rows/MoneyRow';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useNow } from '@/kit/useNow';

import { moneyLine } from './moneyLine';
import { Spark } from './Spark';

/**
 * Maps each period to the window the statement query expects. The same keys look up the labels in
 * the strings, so a new period needs an entry here, in both sets of words and in the options
 * below.
 */
const WINDOWS = { '30': '30d', '90': '90d', '365': 'year' } as const;
type Period = keyof typeof WINDOWS;

/**
 * Rows shown while folded and unfolded; the button to unfold appears only when there are more than
 * the first number.
 */
const FEW = 3;
const MANY = 12;

/** What a community earned lately, and how its money moved last. Nothing is shown before the first sale. */
export function HomeMoney({ communityId }: { communityId: string }) {
  const { earnings, final1121Home, manageTab } = useStrings();
  const words = manageTab.home;
  const hindi = useLocale() === 'hi';
  const [open, setOpen] = useState(false);
  const [period, setPeriod] = useState<Period>('30');
  const now = useNow();
  const summary = useQuery(earningsQuery(communityId)).data;
  const { data: statement, hasNextPage } = useInfiniteQuery(
    earningsStatementQuery({ window: WINDOWS[period], type: 'all', limit: 100, communityId }),
  );
  const pause = useInfiniteQuery(myPayoutsQuery()).data?.pages[0]?.accountChangePause;
  const lines = statement?.pages[0]?.lines ?? [];
  // While the summary is still loading, its missing balance is not 0 either, so this is true and
  // the held amount is not read from nothing. The next line then returns because there is no
  // summary.
  const hasMoney = lines.length > 0 || summary?.availablePaise !== 0 || summary.heldPaise !== 0;
  // An empty result hides the block only for 30 days. After a switch to 90 the lines are empty
  // until the answer comes, and hiding then would take away the control needed to switch back.
  if (!summary || (!hasMoney && period === '30')) return null;

  // The first page alone would draw weeks without sales.
  const trend = hasNextPage ? [] : salesTrend(lines, now);
  // Grouped before it is cut, so a group takes one of the twelve places however many lines it
  // joins.
  const shown = groupConsultMinutes(lines).slice(0, MANY);
  const { availablePaise, heldPaise } = summary;
  const held = heldPaise ? wholeRupees(heldPaise) : null;
  // For 30 days the total comes from the summary and is there at once. For the longer periods it
  // waits for the statement, and until then it is undefined, which the card shows as dots rather
  // than as zero.
  const earnedPaise = period === '30' ? summary.earnedLast30Paise : statement?.pages[0]?.earnedPaise;
  return (
    <View>
      <SectionLabel first tight text={words.money} />
      <View style={{ gap: 12 }}>
        <Segmented
          label={words.period}
          options={(['30', '90', '365'] as const).map((key) => ({ key, label: words.periods[key] }))}
          value={period}
          onChange={setPeriod}
        />
        <MoneyCard
          kicker={words.earnedIn[period]}
          amount={earnedPaise === undefined ? '…' : wholeRupees(earnedPaise)}
        >
          <Text style={[typeStyle('meta'), { color: '#FFFFFF' }]}>
            {availablePaise < 0
              ? [held && earnings.heldPart(held), manageTab.wide.money.owed].filter(Boolean).join(' · ')
              : words.ready(wholeRupees(availablePaise), held)}
          </Text>
          {trend.length && period === '30' ? <Spark values={trend} /> : null}
        </MoneyCard>
        {pause ? <Note tone="gold" kitIcon="clock" text={words.pause(shortDate(pause.until))} /> : null}
        {shown.length ? (
          <Card kind="list">
            {shown.slice(0, open ? MANY : FEW).map((line, at, { length }) => {
              // The id is taken out to serve as the key; the rest goes to the row. The callback
              // hands over the time format with its words, language and current time already
              // filled in.
              const { id, ...row } = moneyLine(line, earnings, (time) =>
                homeTime(time, final1121Home, hindi, now),
              );
              return <MoneyRow key={id} {...row} last={at === length - 1} />;
            })}
          </Card>
        ) : null}
        {shown.length > FEW ? (
          <Button
            variant="mini"
            title={open ? words.fewerLines : words.moreLines}
            onPress={() => setOpen(!open)}
          />
        ) : null}
      </View>
    </View>
  );
}
