/*
 * Shows a community's figures for the day, what waits there and, for its creator, the money. One
 * hook supplies both the figures and the needs; the needs become rows whose press opens their
 * page. A brand-new community also gets its first steps. The parts stand in one column or in two
 * halves, depending on the number of columns. Loading, failure and an empty list are told apart,
 * so that "all clear" appears only when the needs are really known.
 */
import { useQueryClient } from '@tanstack/react-query';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { useScreenRead } from '@/core/api/useScreenRead';
import type { MyCommunity } from '@/core/communities/MyCommunity';
import { rupees } from '@/core/format/rupees';
import { useStrings } from '@/core/locale/useStrings';
import { useWarmRouter } from '@/core/prefetch/usePrefetch';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { TodayCard } from '@/kit/creatorTools/TodayCard';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { useSecondTap } from '@/kit/press/useSecondTap';
import { Row } from '@/kit/rows/Row';
import { KitTile } from '@/kit/cards/KitTile';
import { ReadFailed } from '@/kit/states/ReadFailed';
import { Skeleton } from '@/kit/states/Skeleton';
import { SkeletonRows } from '@/kit/states/SkeletonRows';

import { manageItems } from '@/shell/warm/manageItems';
import { useAreaWarmUp } from '@/shell/warm/useAreaWarmUp';

import { BrandNewSteps } from './BrandNewSteps';
import { HomeMoney } from './HomeMoney';
import { NeedsCard } from './NeedsCard';
import { useBrandNew } from './useBrandNew';
import { useManageNeeds } from './useManageNeeds';

interface TodayProps {
  community: MyCommunity;
  /** From two on, what waits stands beside the figures. */
  columns: number;
  /** Above the figures. */
  head: ReactNode;
}

/** How today goes in a community, and what waits there. */
export function Today({ community, columns, head }: TodayProps) {
  const { creatorMenu, final1121Home, manageTab, today } = useStrings();
  const client = useQueryClient();
  const router = useWarmRouter();
  // One guard for all rows of this community, so a quick double press does not open two pages.
  const isSecondTap = useSecondTap(community.id);
  useScreenRead('studio', community.id);
  useAreaWarmUp(`manage:${community.id}`, true, () =>
    manageItems(client, community.id, community.role === 'creator'),
  );
  const isCreator = community.role === 'creator';
  // Figures and needs can arrive apart. Rows that are there are shown even if not everything is
  // known; without rows, being known means all clear and a failure offers to read again.
  const { needs, insights, isKnown, hasFailed, readAgain } = useManageNeeds(community.id, isCreator);
  const newcomer = useBrandNew(community.id, isCreator);
  const { data, error, refetch } = insights;
  const waiting = needs.length;
  // A dash stands for "not known yet", so that a missing answer does not look like zero. Nothing
  // waiting gives "0" once known and "–" before; three waiting gives "3" either way.
  const toDo = waiting || isKnown ? String(waiting) : '–';
  // Stays undefined without data, which brings up the skeleton in place of the card. The earnings
  // figure is left out where the data has no sales part, so there are two or three figures.
  const stats = data && [
    ...(data.salesToday ? [{ value: rupees(data.salesToday.netPaise), label: today.earnedToday }] : []),
    { value: `+${data.joinsToday}`, label: creatorMenu.joined },
    { value: toDo, label: final1121Home.toDo, tone: waiting ? ('accent' as const) : undefined },
  ];
  const rows = needs.map(({ kind, count, icon, title, meta, verb, href }) => ({
    key: kind,
    n: count,
    icon,
    title,
    meta,
    verb,
    // An item without a target does nothing when pressed.
    go: () => {
      if (href && !isSecondTap()) router.push(href);
    },
  }));
  const done = (
    <Row
      leading={<KitTile round icon="check" tone="green" />}
      title={creatorMenu.allClear}
      wrap
      style={styles.done}
    />
  );
  // Takes the place of the all-clear row when the needs could not be read; its button reads them
  // again.
  const failed = (
    <Row
      wrap
      title={today.failed}
      right={<Button variant="mini" on="card" title={today.tryAgain} onPress={readAgain} />}
      style={styles.done}
    />
  );
  // Placed in one of two spots below: under the figures in two columns, last on the page in one.
  // The two conditions are opposite, so it is never drawn twice.
  const money = isCreator ? <HomeMoney communityId={community.id} /> : null;
  // A failed read replaces the page only if there is nothing to show. When a refresh fails, the
  // earlier figures stay. The head is kept in both cases, so the person can still switch to
  // another community.
  if (error && !data)
    return (
      <View style={styles.column}>
        {head}
        <ReadFailed error={error} onRetry={refetch} />
      </View>
    );
  return (
    <View style={[styles.page, columns > 1 ? styles.beside : styles.column]}>
      <View style={[styles.column, columns > 1 && styles.half]}>
        {head}
        {stats ? (
          <TodayCard
            stats={stats}
            label={[manageTab.tool.insights, ...stats.map(({ value, label }) => `${label} ${value}`)].join(
              ', ',
            )}
            onPress={
              isCreator
                ? () => router.push({ pathname: '/community/[id]/insights', params: { id: community.id } })
                : undefined
            }
          />
        ) : (
          <Skeleton style={styles.figures} />
        )}
        {columns > 1 ? money : null}
      </View>
      <View style={columns > 1 ? [styles.half, styles.blocks] : [styles.below, styles.blocks]}>
        {newcomer ? (
          <BrandNewSteps
            communityId={community.id}
            name={community.name}
            link={community.handle}
            {...newcomer}
          />
        ) : null}
        {newcomer && data && rows.length === 0 ? null : (
          <View>
            <SectionLabel
              first
              tight
              text={creatorMenu.toDo}
              count={data && (rows.length > 0 || isKnown) ? rows.length : undefined}
            />
            {data && (rows.length > 0 || isKnown || hasFailed) ? (
              <NeedsCard rows={rows} empty={isKnown ? done : failed} />
            ) : (
              <Card kind="list">
                <SkeletonRows count={2} />
              </Card>
            )}
          </View>
        )}
        {columns > 1 ? null : money}
      </View>
    </View>
  );
}

/**
 * Side by side, both halves share the width equally and start at the top. Their minimum width of 0
 * stops a long line in one from squeezing the other.
 */
const styles = StyleSheet.create({
  column: { gap: 14 },
  page: { marginTop: 4 },
  below: { marginTop: 10 },
  blocks: { gap: 24 },
  beside: { flexDirection: 'row', alignItems: 'flex-start', gap: 16 },
  half: { flex: 1, minWidth: 0 },
  figures: { height: 82, borderRadius: 24 },
  done: { paddingVertical: 0, paddingHorizontal: 0 },
});
