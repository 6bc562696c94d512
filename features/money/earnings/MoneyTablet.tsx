/*
 * Lays out the money desk in two columns or as one pane, from the same props. Both layouts ask
 * heldBackBy first: when something holds money back, ReadyMoney takes the place of the plain ready
 * block. The ledger keeps its own picks of kind and period and runs its own query, so using its
 * tabs leaves the summary alone. Its lines are turned into row records keyed by line id, and that
 * id leads from a pressed row back to its line.
 */
import { useInfiniteQuery } from '@tanstack/react-query';
import { useRouter } from 'expo-router';
import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { EarningsSummary, LedgerLine, StatementWishes } from '@/contract/earnings';
import { groupConsultMinutes, goesOutPaise } from '@/core/format/ledgerLines';
import { wholeRupees } from '@/core/format/money';
import { useLocale } from '@/core/locale/useLocale';
import { useStrings } from '@/core/locale/useStrings';
import { earningsStatementQuery } from '@/core/queries/earnings';
import { Card } from '@/kit/cards/Card';
import type { RowItem } from '@/kit/design/RowItem';
import { IoMark } from '@/kit/marks/IoMark';

import { BannerRow } from './BannerRow';
import { ManageMoney01Section1 as LastDays } from './designs/ManageMoney01';
import {
  TMan04Pane2Block3 as MoneyTabs,
  TMan04Pane2Block4 as ReadyToPayOut,
  TMan04Pane2Section1 as LastDaysAndSum,
} from './designs/TMan04';
import {
  WManage02DcolCol1Block1 as KindTabs,
  WManage02DcolCol1Card as LedgerRows,
  WManage02DcolCol1Chips as PeriodChips,
  WManage02DcolCol2Block1 as ReadyAndEarned,
} from './designs/WManage02';
import { EarnedLine } from './EarnedLine';
import { useOpenLine } from './LedgerRow';
import { sharePaise, statementAmount, statementIcon } from './ledgerWords';
import { NextPayout, payoutDay } from './NextPayout';
import { heldBackBy, ReadyMoney, useInsteadOfDay } from './ReadyMoney';
import { StatementEnd } from './StatementEnd';
import { useLineText } from './useLineText';

export interface MoneyTabletProps {
  e: EarningsSummary;
  /**
   * Used for the routes to orders, payouts and plans. A ledger line that names its own community
   * overrides it for its order.
   */
  communityId: string;
  /** Where payouts go; nothing while no account is set. */
  account: string | null;
  /**
   * The reason shown next to the held amount. Without one, the amount stands alone.
   */
  heldWhy?: string;
  /** The lines of the last 30 days. */
  rows: readonly RowItem[];
  /**
   * Runs from the earned figure, which both layouts show: the earned line and the ready block's
   * button in the columns, the sum row in the pane.
   */
  onEarned: () => void;
  /** The ways to the other money pages. */
  links: ReactNode;
}

/** The money desk with room for two columns, or for the pane of a tablet. */
export const MoneyTablet = ({ columns, ...props }: MoneyTabletProps & { columns: boolean }) =>
  columns ? <Columns {...props} /> : <Pane {...props} />;

function Columns(props: MoneyTabletProps) {
  const { e, communityId, account, heldWhy, rows, onEarned, links } = props;
  const { earnings } = useStrings();
  // The held banner depends on the held amount alone, not on heldBackBy, so it can stand under
  // either form of the ready block.
  return (
    <View style={styles.columns}>
      <View style={styles.column}>
        <LastDays first lastDaysTitle={earnings.last30} lastDays={rows} />
        <Card kind="list">
          <EarnedLine plain e={e} onPress={onEarned} />
        </Card>
        <Lines communityId={communityId} />
      </View>
      <View style={styles.column}>
        {heldBackBy(e) ? (
          <ReadyMoney e={e} communityId={communityId} account={account} />
        ) : (
          <Ready e={e} account={account} onEarned={onEarned} />
        )}
        {e.heldPaise > 0 ? (
          <BannerRow
            rowTitle
            leading={<IoMark dir="out" icon="lock" />}
            title={earnings.heldPart(wholeRupees(e.heldPaise))}
            meta={heldWhy}
          />
        ) : null}
        <NextPayout e={e} account={account} heldWhy={heldWhy} />
        {links}
      </View>
    </View>
  );
}

function Ready({ e, account, onEarned }: Pick<MoneyTabletProps, 'e' | 'account' | 'onEarned'>) {
  const { earnings } = useStrings();
  const hindi = useLocale() === 'hi';
  // Undefined means that the account and the day are shown; a text takes their place. Without an
  // account insteadOfDay has a text in every case, so the empty first part below goes along with
  // one.
  const instead = useInsteadOfDay(e, account);
  return (
    <ReadyAndEarned
      moneyAmount={wholeRupees(goesOutPaise(e))}
      divPart1={account ?? ''}
      divPart2={payoutDay(e.payout.nextRunAt, hindi)}
      div={instead}
      spanPart1={wholeRupees(e.earnedLast30Paise)}
      spanPart2={30}
      onEarnings={onEarned}
      buttons={{ onEarnings: { title: earnings.howShort } }}
    />
  );
}

/**
 * The tab number picks the entry, so the order must match the tabs of KindTabs. Tab 0 asks for no
 * particular kind, tab 2 for payouts.
 */
const KINDS: (LedgerLine['kind'] | undefined)[] = [undefined, 'sale', 'payout', 'refund'];
/**
 * The chip number indexes this list and the chip labels are mapped from it as well, so label and
 * period can't drift apart.
 */
const WINDOWS = ['30d', '90d', 'year'] as const satisfies StatementWishes['window'][];

/** The ledger by kind and period. */
function Lines({ communityId }: { communityId: string }) {
  const { earnings } = useStrings();
  const [seg, setSeg] = useState(0);
  const [chip, setChip] = useState(0);
  const open = useOpenLine(communityId);
  // The chip starts at 0 and then comes from chips built out of WINDOWS, which is why the index is
  // asserted to exist. Tab 3 with chip 1 asks for refunds over 90 days. The type stays at all
  // because the narrowing here is done by kind.
  const wishes = { window: WINDOWS[chip]!, type: 'all', kind: KINDS[seg] } as const;
  const statement = useInfiniteQuery(earningsStatementQuery(wishes));
  const lines = groupConsultMinutes(statement.data?.pages.flatMap((page) => page.lines) ?? []);
  const textOf = useLineText();
  // The rows component hands back a row record, not a line, so the line is looked up by key.
  // Undefined stands both for a key that isn't in the list and for a line without an order; opens2
  // compares against it to tell which rows can be opened.
  const openOf = ({ key }: RowItem) => {
    const line = lines.find(({ id }) => id === key);
    return line && open(line);
  };
  const rows = lines.map((line): RowItem => {
    // The sign of the share sets both the icon's direction and the style of the amount. A share of
    // -20000 paise gives out and val-out; zero gives in and val-in.
    const dir = sharePaise(line) >= 0 ? 'in' : 'out';
    const { title, meta } = textOf(line);
    return {
      key: line.id,
      text: title,
      meta,
      lead: { k: 'io', dir, icon: statementIcon(line) },
      ends: [{ k: `val-${dir}`, text: statementAmount(line) }],
    };
  });
  return (
    <View style={styles.lines}>
      <KindTabs seg={seg} onSeg={setSeg} />
      <PeriodChips
        flush
        chipLabels={WINDOWS.map((key) => earnings.windows[key])}
        chip={chip}
        onChip={setChip}
      />
      {rows.length ? (
        <LedgerRows
          rows2={rows}
          onOpen2={(row) => openOf(row)?.()}
          opens2={(row) => openOf(row) !== undefined}
        />
      ) : null}
      <StatementEnd statement={statement} isEmpty={rows.length === 0} />
    </View>
  );
}

function Pane(props: MoneyTabletProps) {
  const { e, communityId, account, heldWhy, rows, onEarned, links } = props;
  const router = useRouter();
  const { earn, earnings } = useStrings();
  const instead = useInsteadOfDay(e, account);
  const hindi = useLocale() === 'hi';
  const { nextRunAt } = e.payout;
  const params = { id: communityId };
  // The tab number indexes this list. The first tab is the page already shown, so it does nothing;
  // the others push a route. That is why the tabs below are fixed at 0 instead of keeping state,
  // and a number beyond the list is ignored.
  const opens = [
    () => undefined,
    () => router.push({ pathname: '/community/[id]/earnings/payouts', params }),
    () => router.push({ pathname: '/community/[id]/plans', params }),
  ];
  // Everything is stacked in one column, with the ledger last because it grows as pages load. The
  // held amount goes into the ready block here, where the columns give it a banner. The tax note
  // is left out when the tax of the last 30 days is zero.
  return (
    <View style={styles.column}>
      <MoneyTabs seg={0} onSeg={(at) => opens[at]?.()} />
      {heldBackBy(e) ? (
        <ReadyMoney e={e} communityId={communityId} account={account} />
      ) : (
        <ReadyToPayOut
          t20={wholeRupees(goesOutPaise(e))}
          mPart1={account ?? ''}
          mPart2={payoutDay(nextRunAt, hindi)}
          m={instead}
          t202={wholeRupees(e.heldPaise)}
        />
      )}
      <LastDaysAndSum
        lastDaysTitle={earnings.last30}
        lastDays={rows}
        row1Meta={
          e.gstLast30Paise > 0 ? earn.gst(earnings.gstRate, wholeRupees(e.gstLast30Paise)) : undefined
        }
        val={wholeRupees(e.earnedLast30Paise)}
        onRowRow1={onEarned}
      />
      <NextPayout e={e} account={account} heldWhy={heldWhy} />
      {links}
      <Lines communityId={communityId} />
    </View>
  );
}

/**
 * A minWidth of 0 lets a column become narrower than its content. Without it, a long title could
 * push one column wider than the other on the web.
 */
const styles = StyleSheet.create({
  columns: { flexDirection: 'row', alignItems: 'flex-start', gap: 20 },
  column: { flex: 1, minWidth: 0, gap: 12 },
  lines: { gap: 12, marginTop: 12 },
});
