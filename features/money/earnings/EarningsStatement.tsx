import { useInfiniteQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { EarningsSummary, StatementWishes } from '@/contract/earnings';
import { groupConsultMinutes } from '@/core/format/ledgerLines';
import { shortDateTime } from '@/core/format/shortDate';
import { useStrings } from '@/core/locale/useStrings';
import { earningsStatementQuery } from '@/core/queries/earnings';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { Note } from '@/kit/cards/Note';
import { Chip } from '@/kit/choices/Chip';
import { Segmented } from '@/kit/choices/Segmented';
import { MoneyRow } from '@/kit/rows/MoneyRow';
import { ListState } from '@/kit/states/ListState';
import { NextPageFoot } from '@/kit/states/NextPageFoot';
import { Text } from '@/kit/text/Text';

import { signedRupees, statementIcon, statementMeta, statementTitle } from './ledgerWords';
import { useOpenLine } from './LedgerRow';

const WINDOWS = ['30d', '90d', 'year'] as const satisfies StatementWishes['window'][];
const TYPES = ['all', 'in', 'out'] as const satisfies StatementWishes['type'][];

/** The ledger of one period, as a bank would write it. */
export function EarningsStatement({ e, communityId }: { e: EarningsSummary; communityId: string }) {
  const { earnings, manageTab } = useStrings();
  const [window, setWindow] = useState<StatementWishes['window']>('30d');
  const [type, setType] = useState<StatementWishes['type']>('all');
  const statement = useInfiniteQuery(earningsStatementQuery({ window, type }));
  const lines = groupConsultMinutes(statement.data?.pages.flatMap((page) => page.lines) ?? []);
  const open = useOpenLine(communityId);
  const account = e.payoutAccount;
  return (
    <View style={styles.blocks}>
      <View style={styles.period}>
        <Segmented
          kind="value"
          label={earnings.statement}
          options={WINDOWS.map((key) => ({ key, label: earnings.windows[key] }))}
          value={window}
          onChange={setWindow}
        />
      </View>
      <View style={styles.chips}>
        {TYPES.map((key) => (
          <Chip
            key={key}
            variant="filter"
            label={earnings.types[key]}
            selected={key === type}
            onPress={() => setType(key)}
          />
        ))}
      </View>
      <Text variant="rowSub" tone="meta" style={styles.help}>
        {earnings.statementHelp}
      </Text>
      {lines.length ? (
        <Card kind="list">
          {lines.map((line, at) => (
            <MoneyRow
              key={line.id}
              dir={line.availablePaise >= 0 ? 'in' : 'out'}
              icon={statementIcon(line)}
              title={
                line.minutes
                  ? earnings.consultGroup(line.minutes, line.payerName)
                  : statementTitle(line, account, earnings, manageTab.wide.money)
              }
              meta={statementMeta(
                line,
                shortDateTime(line.occurredAt),
                account,
                earnings,
                manageTab.wide.money,
              )}
              amount={signedRupees(line.availablePaise)}
              last={at === lines.length - 1}
              onPress={open(line)}
            />
          ))}
        </Card>
      ) : (
        <ListState
          query={statement}
          empty={<Note tone="meta" kitIcon="info" text={earnings.noneInWindow} />}
        />
      )}
      <NextPageFoot query={statement} />
      {statement.hasNextPage && !statement.isFetchingNextPage && !statement.isFetchNextPageError ? (
        <View style={styles.more}>
          <Button
            variant="mini"
            miniTone="w"
            title={earnings.more}
            onPress={() => void statement.fetchNextPage()}
          />
        </View>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  blocks: { gap: 12, paddingBottom: 12 },
  period: { maxWidth: 420 },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  help: { marginTop: -4 },
  more: { alignItems: 'flex-start' },
});
