import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useRouter } from 'expo-router';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { TestSeries } from '@/contract/tests';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { rupees } from '@/core/format/rupees';
import { useStrings } from '@/core/locale/useStrings';
import { testsKey, testsQuery } from '@/core/queries/tests';
import { useMutation } from '@/core/writes/useMutation';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { StatTiles } from '@/kit/cards/StatTiles';
import { showToast } from '@/kit/dialogs/showToast';
import { Tag } from '@/kit/marks/Tag';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Stack } from '@/kit/page/Stack';
import { Sheet } from '@/kit/sheet/Sheet';
import { SheetList } from '@/kit/sheet/SheetList';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';
import { toHref } from '@/shell/toHref';

import { useTestsCtx } from '../frame/useTestsCtx';
import { TestRow } from '../home/TestRow';
import { canJoinSeries } from './canJoinSeries';

/** A series as its team runs it. */
export function SeriesAdmin({ series }: { series: TestSeries }) {
  const { c } = useTheme();
  const router = useRouter();
  const client = useQueryClient();
  const { communityId } = useTestsCtx();
  const words = useStrings().tests;
  const [isAdding, setAdding] = useState(false);
  const free = (useQuery(testsQuery(communityId)).data ?? []).filter(canJoinSeries);
  const { name, description, status, pricePaise, buyers = 0, testCount, tests } = series;
  const add = useMutation({
    mutationFn: (testId: string) =>
      answerOf(
        api.PATCH('/v1/communities/{communityId}/tests/{testId}', {
          params: { path: { communityId, testId } },
          body: { seriesProductId: series.productId },
        }),
      ),
    onSuccess: () => client.invalidateQueries({ queryKey: testsKey(communityId) }),
    onError: (error) => showToast(error, { tone: 'failed' }),
  });
  const newTest = () => {
    setAdding(false);
    router.push(toHref(`/community/${communityId}/tests/new?series=${series.productId}`));
  };
  return (
    <Stack>
      <Card style={styles.card}>
        <View style={styles.head}>
          <Text numberOfLines={2} style={[typeStyle('title'), styles.name, { color: c.ink }]}>
            {name}
          </Text>
          <Tag tone={status === 'active' ? 'mint' : 'line'} label={words.seriesStatus[status]} />
        </View>
        {description ? <Text style={[typeStyle('body'), { color: c.ink2 }]}>{description}</Text> : null}
        <StatTiles
          stats={[
            { label: words.statPrice, value: pricePaise ? rupees(pricePaise) : words.free },
            { label: words.statBuyers, value: String(buyers) },
            { label: words.statTests, value: String(testCount) },
          ]}
        />
        <Button
          variant="secondary"
          kitIcon="plus"
          title={words.addTest}
          loading={add.isPending}
          onPress={free.length > 0 ? () => setAdding(true) : newTest}
        />
      </Card>
      {tests.length > 0 ? <SectionLabel text={words.title} /> : null}
      {tests.length > 0 ? (
        <Card kind="list" divided>
          {tests.map((test) => (
            <TestRow key={test.id} test={test} series={[series]} />
          ))}
        </Card>
      ) : null}
      <Sheet open={isAdding} title={words.addTest} onClose={() => setAdding(false)}>
        <SheetList
          items={[
            ...free.map((test) => ({
              key: test.id,
              label: test.title,
              meta: words.questions(test.questionCount),
              onPress: () => {
                setAdding(false);
                add.mutate(test.id);
              },
            })),
            { key: 'new', label: words.newTest, onPress: newTest },
          ]}
        />
      </Sheet>
    </Stack>
  );
}

const styles = StyleSheet.create({
  card: { gap: 14 },
  head: { flexDirection: 'row', alignItems: 'flex-start', gap: 10 },
  name: { flex: 1, minWidth: 0 },
});
