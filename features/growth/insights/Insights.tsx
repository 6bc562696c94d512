/*
 * Shows a community's figures for a chosen period on one page. The period is the only state here
 * and is passed to the member, funnel and post queries, so picking another one reads all three
 * anew or from the cache. The funnel leads the page: its loading and failure are the ones shown,
 * and the sources, top posts and exports wait for it. The weekly earnings stand apart from the
 * period and appear just on wide windows, for a creator.
 */
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { JoinFunnel, MemberInsights, TopPost } from '@/contract/insights';
import { useErrorText } from '@/core/api/useErrorText';
import { useMay } from '@/core/communities/useMay';
import { useStrings } from '@/core/locale/useStrings';
import {
  insightsFunnelQuery,
  insightsMembersQuery,
  insightsTopPostsQuery,
  insightsWeeksQuery,
} from '@/core/queries/insights';
import { useMutation } from '@/core/writes/useMutation';
import { InsightsWideTop } from '@/features/studio/insights/InsightsWideTop';
import { ManagePage } from '@/features/studio/ManagePage';
import { Card } from '@/kit/cards/Card';
import { KitTile } from '@/kit/cards/KitTile';
import { Note } from '@/kit/cards/Note';
import { ToolChips } from '@/kit/choices/ToolChips';
import { showToast } from '@/kit/dialogs/showToast';
import { ProgressBar } from '@/kit/figures/ProgressBar';
import { Sparkline } from '@/kit/figures/Sparkline';
import { Tag } from '@/kit/marks/Tag';
import { useWideShell } from '@/kit/layout/windowKind';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Stack } from '@/kit/page/Stack';
import { Row } from '@/kit/rows/Row';
import { ReadFailed } from '@/kit/states/ReadFailed';
import { SkeletonList } from '@/kit/states/SkeletonList';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { downloadReport } from '@/media/downloadReport';
import { useKeepTabBar } from '@/shell/tabs/useKeepTabBar';
import { grouped } from '@/strings/grouped';

import { ManageIns01Section1 as WhereTheyCameFrom } from './ManageIns01';

/**
 * In days. Each number is also a key of `words.periods`, so a new period needs a label there.
 */
const PERIODS = [7, 30, 90, 365] as const;

/** How a community grows, and which ways bring people who stay. */
export function Insights({ communityId }: { communityId: string }) {
  useKeepTabBar('studio');
  const words = useStrings().insights;
  // The chips work with strings, so a pick of "90" is looked up in `PERIODS` to get the number 90
  // back. The lookup can't miss, because the options are made from the same list.
  const [days, setDays] = useState<(typeof PERIODS)[number]>(30);
  const members = useQuery(insightsMembersQuery(communityId, days));
  const funnel = useQuery(insightsFunnelQuery(communityId, days));
  // Just the data is read: if the posts fail to load, their card stays out and the rest of the
  // page is unaffected.
  const posts = useQuery(insightsTopPostsQuery(communityId, days)).data;
  const wide = useWideShell();
  // What it earned is the creator's affair.
  const isCreator = useMay(communityId)('creator');
  // `enabled` keeps the request from being made at all on a narrow window or for members who
  // aren't the creator. Data that is already cached can still be returned, as `enabled` only stops
  // fetching.
  const weeks = useQuery({ ...insightsWeeksQuery(communityId), enabled: wide && isCreator }).data;
  // An error counts only while there is nothing to show. If a later refetch fails, the figures
  // already loaded stay on the page.
  const failed = funnel.data ? null : funnel.error;
  return (
    <ManagePage title={words.title} communityId={communityId} purpose={words.purpose}>
      <Stack>
        {wide && weeks?.length ? (
          <InsightsWideTop weeks={weeks.map(({ start, netPaise }) => ({ start, net: netPaise }))} />
        ) : null}
        <View role="radiogroup" aria-label={words.period}>
          <ToolChips
            scroll
            variant="radio"
            options={PERIODS.map((key) => ({ key: String(key), label: words.periods[key] }))}
            isOn={(key) => key === String(days)}
            onPick={(key) => setDays(PERIODS.find((each) => String(each) === key)!)}
          />
        </View>
        {members.data ? <Members {...members.data} /> : null}
        {funnel.data ? (
          <>
            <Funnel steps={funnel.data.steps} />
            <Sources rows={funnel.data.bySource} />
            {posts?.length ? <TopPosts posts={posts} /> : null}
            <Exports communityId={communityId} />
          </>
        ) : failed ? (
          <ReadFailed error={failed} onRetry={funnel.refetch} />
        ) : (
          <SkeletonList variant="row" count={4} />
        )}
      </Stack>
    </ManagePage>
  );
}

/**
 * The tag shows growth only, so with 0 joined it is left out instead of reading "+0". The trend's
 * label reads the first and last points aloud, which is why it sits behind the check for an empty
 * list; a single point serves as both.
 */
function Members({ totals, joined, points }: MemberInsights) {
  const words = useStrings().insights;
  return (
    <Card style={styles.card}>
      <View style={styles.line}>
        <View style={styles.words}>
          <Text variant="m">{words.membersTitle}</Text>
          <Text style={typeStyle('hero')}>{grouped(totals.active)}</Text>
        </View>
        {joined > 0 ? <Tag tone="mint" label={`+${grouped(joined)}`} /> : null}
      </View>
      {points.length ? (
        <View role="img" aria-label={words.trend(grouped(points[0]!), grouped(points.at(-1)!))}>
          <Sparkline points={points} />
        </View>
      ) : null}
    </Card>
  );
}

/**
 * Each bar is a share of the first step, not of the step before it. With counts of 200, 50 and 10
 * the bars are 1, 0.25 and 0.05.
 */
function Funnel({ steps }: Pick<JoinFunnel, 'steps'>) {
  const words = useStrings().insights;
  // No steps, or a first step of 0, gives 0 here, and the bars then stay empty instead of dividing
  // by zero.
  const most = steps[0]?.count ?? 0;
  return (
    <Card style={styles.card}>
      <Text variant="heading">{words.funnelTitle}</Text>
      {steps.map(({ key, count }) => (
        <View key={key} style={{ gap: 6 }}>
          <View style={styles.line}>
            <Text style={styles.words}>{words.steps[key]}</Text>
            <Text weight="semibold">{grouped(count)}</Text>
          </View>
          <ProgressBar value={most ? count / most : 0} accessibilityLabel={words.steps[key]} />
        </View>
      ))}
    </Card>
  );
}

/**
 * Where the joins came from, one row for each source, in the order received.
 */
function Sources({ rows }: { rows: JoinFunnel['bySource'] }) {
  const words = useStrings().insights;
  // Widened to any string, because a source may have no name in the strings. It is then shown by
  // its raw key.
  const names: Partial<Record<string, string>> = words.sources;
  // The label stays above the note, so the section doesn't vanish when nobody has joined yet.
  if (!rows.length)
    return (
      <View>
        <SectionLabel text={words.cameFrom} />
        <Note tone="meta" kitIcon="info" text={words.empty} />
      </View>
    );
  return (
    <WhereTheyCameFrom
      whereTheyCameFromTitle={words.cameFrom}
      whereTheyCameFrom={rows.map(({ source, joins, paid }) => ({
        key: source,
        text: names[source] ?? source,
        meta: words.sourceMeta(joins, paid),
        leadNode: <KitTile round soft tone="blue" icon={source === 'search' ? 'globe' : 'link'} />,
      }))}
    />
  );
}

const SHOWN_POSTS = 3;

/**
 * The rank is the position in the list as it was received; nothing is sorted here, so the query
 * has to deliver the best post first.
 */
function TopPosts({ posts }: { posts: readonly TopPost[] }) {
  const words = useStrings().insights;
  // A post without a preview is shown by the name of its kind, or by the raw kind if the strings
  // have no name for it.
  const kinds: Partial<Record<string, string>> = words.kinds;
  return (
    <Card style={styles.card}>
      <Text variant="heading">{words.topPosts}</Text>
      {posts.slice(0, SHOWN_POSTS).map(({ id, preview, kind, reactions }, at) => (
        <View key={id} style={styles.line}>
          <Text weight="bold" tone="meta">
            {at + 1}
          </Text>
          <Text numberOfLines={1} style={styles.words}>
            {preview || (kinds[kind] ?? kind)}
          </Text>
          <Text numberOfLines={1} variant="m">
            {words.reactions(reactions)}
          </Text>
        </View>
      ))}
    </Card>
  );
}

/**
 * `report` is both the key of the row's title and what `downloadReport` is asked for. `right` is
 * what the member must hold to see the row.
 */
const REPORTS = [
  { report: 'members', icon: 'users', right: 'members.manage' },
  { report: 'sales', icon: 'rupee', right: 'creator' },
] as const;

/**
 * Offers the reports the member may download. Without any, the whole section stays out, its label
 * included.
 */
function Exports({ communityId }: { communityId: string }) {
  const words = useStrings().insights;
  const explain = useErrorText();
  // One mutation serves all rows, with the report passed at the press. The value `downloadReport`
  // resolves to goes into the toast, and a failure is explained in a toast as well, so the rows
  // themselves show no state.
  const save = useMutation({
    mutationFn: (report: string) => downloadReport(communityId, report),
    onSuccess: (rows) => showToast(words.exported(rows), { icon: 'check', tone: 'done' }),
    onError: (error) => showToast(explain(error), { tone: 'failed' }),
  });
  const may = useMay(communityId);
  // This only decides which rows are drawn; the download itself checks no right here.
  const mine = REPORTS.filter(({ right }) => may(right));
  if (!mine.length) return null;
  return (
    <View>
      <SectionLabel text={words.exports} sub={words.exportsLine} />
      <Card kind="list" divided>
        {mine.map(({ report, icon }) => (
          <Row
            key={report}
            chevron
            leading={<KitTile icon={icon} />}
            title={words.reports[report]}
            onPress={() => save.mutate(report)}
          />
        ))}
      </Card>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { gap: 14 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  words: { flex: 1, minWidth: 0 },
});
