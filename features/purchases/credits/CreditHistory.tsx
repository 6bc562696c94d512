/*
 * Reads the member's credit history page by page and lists it, with neighbouring entries of one
 * group folded into a single row. The loaded pages are joined and grouped anew on each render, so
 * a group split over two pages becomes one row once both are there. While the last row may still
 * go on, an effect loads the next page by itself; otherwise a button leaves that to the reader.
 */
import { infiniteQueryOptions, useInfiniteQuery } from '@tanstack/react-query';
import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';

import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { typedKey } from '@/core/cache/typedKey';
import { shortDate } from '@/core/format/shortDate';
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { IoMark } from '@/kit/marks/IoMark';
import { Stack } from '@/kit/page/Stack';
import { Row } from '@/kit/rows/Row';
import { EmptyState } from '@/kit/states/EmptyState';
import { ListState } from '@/kit/states/ListState';
import { NextPageFoot, loadNextPage } from '@/kit/states/NextPageFoot';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

import { creditRowHead, creditRowMeta, groupRows } from './creditRows';

const historyQuery = () =>
  infiniteQueryOptions({
    queryKey: typedKey('me', 'credits', 'history'),
    queryFn: ({ pageParam: cursor }) =>
      answerOf(api.GET('/v1/me/credits/history', { params: { query: { limit: 20, cursor } } })),
    initialPageParam: undefined as string | undefined,
    // Without a next cursor this gives undefined, which makes hasNextPage false and ends both the
    // automatic reading and the button.
    getNextPageParam: ({ nextCursor }) => nextCursor ?? undefined,
  });

export function CreditHistory() {
  const { c } = useTheme();
  const { community, credits: texts } = useStrings();
  const query = useInfiniteQuery(historyQuery());
  const rows = groupRows(query.data?.pages.flatMap(({ entries }) => entries) ?? []);
  // A long chat goes on over several pages, and its row tells all that was paid for it.
  const cutAt = rows.at(-1)?.group && query.hasNextPage ? query.data?.pages.length : undefined;
  // The effect event sees the newest query without being a dependency, so the effect below runs
  // for a change of cutAt and not for each new query object.
  const readOn = useEffectEvent(() => loadNextPage(query));
  useEffect(() => {
    // cutAt is the count of loaded pages, not a flag: if page 2 still ends inside a group, it goes
    // from 1 to 2 and the effect runs again. A failed load leaves the count as it was, so the
    // effect does not repeat it.
    if (cutAt) readOn();
  }, [cutAt]);
  // No rows can mean loading, failed or empty, so the query itself is handed on together with what
  // to show for empty.
  if (rows.length === 0)
    return (
      <ListState
        query={query}
        empty={<EmptyState kitIcon="wallet" title={texts.noHistory} body={texts.noHistoryBody} />}
      />
    );
  return (
    <Stack>
      <Card kind="list" divided>
        {rows.map((row) => (
          <Row
            key={row.id}
            leading={<IoMark dir={row.credits > 0 ? 'in' : 'out'} />}
            title={community.credits[creditRowHead(row)]}
            meta={creditRowMeta(row, community.credits, texts)}
            wrap
            right={
              <View style={styles.end}>
                <Text style={[typeStyle('value'), { color: row.credits > 0 ? c.mint.ink : c.ink }]}>
                  {`${row.credits > 0 ? '+' : '−'}${Math.abs(row.credits).toLocaleString('en-IN')}`}
                </Text>
                <Text style={[typeStyle('time'), { color: c.meta }]}>{shortDate(row.createdAt)}</Text>
              </View>
            }
          />
        ))}
      </Card>
      {query.hasNextPage && !query.isFetchingNextPage && !query.isFetchNextPageError ? (
        <Button variant="secondary" title={texts.earlier} onPress={() => loadNextPage(query)} />
      ) : (
        <NextPageFoot query={query} />
      )}
    </Stack>
  );
}

const styles = StyleSheet.create({ end: { alignItems: 'flex-end', gap: 2 } });
