/*
 * Shows a community's AI usage for the month on its own page, with a row that opens the sheet on
 * what AI reads. Until the query has data, ListState stands in for the content. After that the
 * allowance decides: above 0 it shows the figures and the bar, otherwise the Pro offer. The sheet
 * sits outside that choice and is driven by local state alone.
 */
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { communityAiQuery } from '@/core/queries/ai';
import { Card } from '@/kit/cards/Card';
import { KitTile } from '@/kit/cards/KitTile';
import { ProgressBar } from '@/kit/figures/ProgressBar';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Stack } from '@/kit/page/Stack';
import { Row } from '@/kit/rows/Row';
import { ListState } from '@/kit/states/ListState';
import { SkeletonRows } from '@/kit/states/SkeletonRows';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { SubPage } from '@/shell/SubPage';
import { toHref } from '@/shell/toHref';

import { AiProEmpty } from './AiProEmpty';
import { usedShare } from './usedShare';
import { WhatAiReadsSheet } from './WhatAiReadsSheet';

/** What is left of a community's AI credits this month, and what AI is given to read. */
export function AiUsage({ communityId }: { communityId: string }) {
  const { states, help, reads } = useStrings().aiA0;
  const query = useQuery(communityAiQuery(communityId));
  const [isReading, setReading] = useState(false);
  // The defaults cover both the time before the data arrives and fields left out of it. An
  // allowance that is absent becomes 0 and so leads to the Pro offer, not to the full bar that
  // usedShare would give for 0.
  const { used = 0, allowance = 0, resetsAt = '' } = query.data ?? {};
  // The fallback names the community's page, for when there may be no earlier screen to go back
  // to.
  return (
    <SubPage title={states.clipsUsed} fallback={toHref(`/(app)/community/${communityId}`)}>
      {!query.data ? (
        <ListState query={query} skeleton={<SkeletonRows count={2} />} />
      ) : (
        <Stack>
          {allowance > 0 ? (
            <View>
              <SectionLabel first text={help.thisMonth} />
              <Card style={styles.card}>
                <Text style={typeStyle('total')}>{help.usedOf(used, allowance)}</Text>
                <ProgressBar
                  value={usedShare(used, allowance)}
                  accessibilityLabel={`${states.clipsUsed}: ${help.usedOf(used, allowance)}`}
                />
                <Text variant="m">{states.clipsResets(resetsAt)}</Text>
              </Card>
            </View>
          ) : (
            <AiProEmpty />
          )}
          <Card kind="list">
            <Row
              chevron
              leading={<KitTile icon="shield" />}
              title={reads.title}
              meta={reads.sub}
              onPress={() => setReading(true)}
            />
          </Card>
        </Stack>
      )}
      <WhatAiReadsSheet open={isReading} onClose={() => setReading(false)} />
    </SubPage>
  );
}

const styles = StyleSheet.create({ card: { gap: 10 } });
