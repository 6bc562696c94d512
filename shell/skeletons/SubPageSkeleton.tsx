/*
 * Draws a sub-page's top bar with a back button, a line of text and a card of six rows, all as
 * placeholders. LateSkeleton uses it with a way back while a page's code is on its way.
 */
import { View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { Card } from '@/kit/cards/Card';
import { useOneColumn } from '@/kit/layout/windowKind';
import { Pulse } from '@/kit/motion/Pulse';
import { Line } from '@/kit/states/Skeleton';
import { SkeletonRows } from '@/kit/states/SkeletonRows';
import { pageX } from '@/kit/theme/sizes';
import { TopButton } from '@/kit/buttons/TopButton';

import { PageTop, SkeletonPage } from './PageTop';

interface SubPageSkeletonProps {
  /** Of a page that has no other way back yet. */
  onBack?: () => void;
}

/** A sub-page that still loads. */
export function SubPageSkeleton({ onBack }: SubPageSkeletonProps) {
  const { back } = useStrings().common;
  const column = useOneColumn();
  // Giving onBack does two things: the button works, and the page paints no ground of its own.
  // Without it the button is still drawn, so the bar keeps its shape, but a press does nothing.
  return (
    <SkeletonPage bare={onBack !== undefined}>
      <View style={column}>
        <PageTop
          leading={<TopButton kitIcon="back" label={back} onPress={() => onBack?.()} />}
          title="46%"
          sub="30%"
        />
        <View style={{ paddingHorizontal: pageX }}>
          <Pulse style={{ marginTop: 4, marginBottom: 14 }}>
            <Line width="80%" height={12} />
          </Pulse>
          <Card kind="list">
            <SkeletonRows count={6} />
          </Card>
        </View>
      </View>
    </SkeletonPage>
  );
}
