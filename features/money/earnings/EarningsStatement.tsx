/*
 * Draws a money statement that can be narrowed by period and by direction. The two picks live in
 * local state and feed the query, so changing either one asks for a different statement. The
 * loaded pages are flattened into one list, run through groupConsultMinutes, and drawn as rows
 * whose words, icon, amount and press action come from the shared ledger helpers. StatementEnd
 * follows the rows and is told when there are none.
 */
import { useInfiniteQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { StatementWishes } from '@/contract/earnings';
import { groupConsultMinutes } from '@/core/format/ledgerLines';
import { useStrings } from '@/core/locale/useStrings';
import { earningsStatementQuery } from '@/core/queries/earnings';
import { Card } from '@/kit/cards/Card';
import { Chip } from '@/kit/choices/Chip';
import { Segmented } from '@/kit/choices/Segmented';
import { MoneyRow } from '@/kit/rows/MoneyRow';
import { Text } from '@/kit/text/Text';

import { sharePaise, statementAmount, statementIcon } from './ledgerWords';
import { useOpenLine } from './LedgerRow';
import { StatementEnd } from './StatementEnd';
import { useLineText } from './useLineText';

/**
 * The order here is the order of the segments on screen. The satisfies clause makes a key that the
 * contract doesn't know fail to compile, while as const keeps the literal types.
 */
const WINDOWS = ['30d', '90d', 'year'] as const satisfies StatementWishes['window'][];
const TYPES = ['all', 'in', 'out'] as const satisfies StatementWishes['type'][];

/** The ledger of one period, as a bank would write it. */
export function EarningsStatement({ communityId }: { communityId: string }) {
  const { earnings } = useStrings();
  const [window, setWindow] = useState<StatementWishes['window']>('30d');
  const [type, setType] = useState<StatementWishes['type']>('all');
  const statement = useInfiniteQuery(earningsStatementQuery({ window, type }));
  // Pages are joined before grouping, so lines that belong together but fall on either side of a
  // page break reach the grouping in one list. Before the first page arrives this is an empty
  // list.
  const lines = groupConsultMinutes(statement.data?.pages.flatMap((page) => page.lines) ?? []);
  const open = useOpenLine(communityId);
  const textOf = useLineText();
  // A line whose share is exactly zero is drawn as coming in, because the test below is zero or
  // more.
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
              wrap
              key={line.id}
              dir={sharePaise(line) >= 0 ? 'in' : 'out'}
              icon={statementIcon(line)}
              {...textOf(line)}
              amount={statementAmount(line)}
              last={at === lines.length - 1}
              onPress={open(line)}
            />
          ))}
        </Card>
      ) : null}
      <StatementEnd statement={statement} isEmpty={lines.length === 0} />
    </View>
  );
}

const styles = StyleSheet.create({
  blocks: { gap: 12, paddingBottom: 12 },
  period: { maxWidth: 420 },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  help: { marginTop: -4 },
});
