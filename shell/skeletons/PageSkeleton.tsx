/*
 * Draws a loading page in one of two ways. With a seed, SeedTop shows the title, picture and host
 * that the list had; without one, grey shapes stand for the top bar, the cover and the chips. A
 * card of five placeholder rows follows in both cases.
 */
import type { ComponentProps } from 'react';
import { View } from 'react-native';

import type { RowSeed } from '@/core/cache/rowSeeds';
import { Card } from '@/kit/cards/Card';
import { useOneColumn } from '@/kit/layout/windowKind';
import { Pulse } from '@/kit/motion/Pulse';
import { Skeleton } from '@/kit/states/Skeleton';
import { SkeletonChips } from '@/kit/states/SkeletonChips';
import { SkeletonRows } from '@/kit/states/SkeletonRows';
import { pageX } from '@/kit/theme/sizes';

import { PageTop, SkeletonPage } from './PageTop';
import { SeedTop } from './SeedTop';

interface PageSkeletonProps {
  /**
   * Counts only without a seed; with one, SeedTop draws its own cover card.
   */
  cover?: boolean;
  /** What the list already showed of the page's subject. */
  seed?: RowSeed | null;
  /**
   * Counts only with a seed. The default here is 'event' while SeedTop's own is 'course', so a
   * course page has to name its kind. The type is read from SeedTop and follows it when kinds are
   * added.
   */
  kind?: ComponentProps<typeof SeedTop>['kind'];
}

/** A page with a cover that still loads: it opens with what is known. */
export function PageSkeleton({ cover = true, seed, kind = 'event' }: PageSkeletonProps) {
  const column = useOneColumn();
  return (
    <SkeletonPage>
      <View style={column}>
        {seed ? null : <PageTop title="50%" sub="32%" />}
        <View style={{ paddingHorizontal: pageX }}>
          {seed ? (
            <SeedTop seed={seed} kind={kind} />
          ) : (
            <>
              {cover ? (
                <Pulse style={{ marginBottom: 12 }}>
                  <Skeleton style={{ height: 150, borderRadius: 18 }} />
                </Pulse>
              ) : null}
              <SkeletonChips />
            </>
          )}
          <Card kind="list" style={seed ? { marginTop: 16 } : null}>
            <SkeletonRows count={5} />
          </Card>
        </View>
      </View>
    </SkeletonPage>
  );
}
