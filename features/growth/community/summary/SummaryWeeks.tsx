/*
 * Lists the summed-up weeks of a community, each with its dates, headline and mood, and opens the
 * one that is pressed. The rows come from the same summaries query that the weekly page reads, and
 * the week's id travels in the address. With no rows to show, ListState takes over and is given
 * the query itself, so it can tell an empty answer from one that is still loading or has failed.
 */
import { useQuery } from '@tanstack/react-query';
import { useRouter } from 'expo-router';

import { useStrings } from '@/core/locale/useStrings';
import { summariesQuery } from '@/core/queries/studio';
import { ManagePage } from '@/features/studio/ManagePage';
import { Card } from '@/kit/cards/Card';
import { FirstRows } from '@/kit/list/FirstRows';
import { Row } from '@/kit/rows/Row';
import { EmptyState } from '@/kit/states/EmptyState';
import { ListState } from '@/kit/states/ListState';
import { Text } from '@/kit/text/Text';
import { useKeepTabBar } from '@/shell/tabs/useKeepTabBar';
import { toHref } from '@/shell/toHref';

import { isQuiet, moodWord, summaryDates } from '../../weekWords';

/** Every week that was summed up. */
export function SummaryWeeks({ communityId }: { communityId: string }) {
  const router = useRouter();
  const { manageTab, polishL } = useStrings();
  const words = manageTab.ins.ai;
  useKeepTabBar('studio');
  const read = useQuery(summariesQuery(communityId));
  // No data yet and an empty answer both give an empty list here, which is why the query is passed
  // on below and not just the list.
  const weeks = read.data ?? [];
  // Rows are tested before the state of the query, so weeks already in the cache stay on screen
  // while a refetch runs or after it fails. A quiet week shows a fixed title in place of its
  // headline.
  return (
    <ManagePage
      communityId={communityId}
      title={words.weeksTitle}
      section={words.weeksSection}
      purpose={words.weeksPurpose}
    >
      {weeks.length ? (
        <FirstRows rows={weeks}>
          {(rows) => (
            <Card kind="list" divided>
              {rows.map((week) => (
                <Row
                  key={week.id}
                  chevron
                  wrap
                  topAligned
                  title={summaryDates(week)}
                  meta={
                    <>
                      <Text variant="caption">
                        {isQuiet(week) ? words.quietTitle : week.summary.headline}
                      </Text>
                      <Text variant="caption" tone="muted">
                        {polishL.moodLine(moodWord(week.summary.mood))}
                      </Text>
                    </>
                  }
                  onPress={() =>
                    router.push(toHref(`/community/${communityId}/growth/summary?week=${week.id}`))
                  }
                />
              ))}
            </Card>
          )}
        </FirstRows>
      ) : (
        <ListState
          query={read}
          empty={<EmptyState kitIcon="sparkle" title={words.firstTitle} body={words.firstBody} />}
        />
      )}
    </ManagePage>
  );
}
