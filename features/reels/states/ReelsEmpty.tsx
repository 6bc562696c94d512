/*
 * Shows why there are no reels yet and sends the visitor to discover communities. The same content
 * serves two places: as a tab it carries its own title and, if there is a choice, the chips. With
 * `onBack` it stands under a bar with a back button instead.
 */
import { useRouter } from 'expo-router';
import { ScrollView, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { useOneColumn } from '@/kit/layout/windowKind';
import { EmptyState } from '@/kit/states/EmptyState';
import { Text } from '@/kit/text/Text';
import { pageX } from '@/kit/theme/sizes';
import { useTheme } from '@/kit/theme/useTheme';
import { SubTop } from '@/kit/top/SubTop';
import { TabTop } from '@/kit/top/TabTop';

import { ReelChips, type ReelChipsProps } from '../ReelChips';

interface ReelsEmptyProps extends ReelChipsProps {
  /**
   * Used only as a tab; with `onBack` the page adds no space of its own at the top.
   */
  top: number;
  /**
   * May be empty or hold the same name twice.
   */
  creators: readonly string[];
  /** Outside the tab. */
  onBack?: () => void;
}

const MOST_NAMES = 3;

/** The tab while nobody has posted a reel. */
export function ReelsEmpty({ top, creators, onBack, ...chips }: ReelsEmptyProps) {
  const { c } = useTheme();
  const router = useRouter();
  const words = useStrings().shell.reels;
  const column = useOneColumn();
  // Repeats go before the cut, so A, A, B, C, D gives A, B, C and not A, A, B.
  const names = [...new Set(creators)].slice(0, MOST_NAMES);
  // The chips need at least two entries, since a single one leaves nothing to choose. The wide
  // space at the bottom lets the last button scroll well clear of the screen's edge.
  const page = (
    <ScrollView
      showsVerticalScrollIndicator={false}
      style={{ backgroundColor: c.canvas }}
      contentContainerStyle={[
        { paddingTop: onBack ? 0 : top, paddingHorizontal: pageX, paddingBottom: 120 },
        column,
      ]}
    >
      {onBack ? null : <TabTop title={words.title} />}
      <Text tone="meta" style={{ marginBottom: 12 }}>
        {words.purpose}
      </Text>
      {onBack || chips.chips.length < 2 ? null : <ReelChips {...chips} />}
      <View style={{ height: 54 }} />
      <EmptyState
        icon="film"
        kitIcon="reel"
        title={words.emptyTitle}
        body={words.emptyBody(names)}
        secondary={words.emptyFind}
        onSecondary={() => router.push('/(app)/discover')}
      />
    </ScrollView>
  );
  // The bar sits outside the scroll view, so the way back stays in sight while the page scrolls.
  return onBack ? (
    <View style={{ flex: 1, backgroundColor: c.canvas }}>
      <SubTop title={words.title} onBack={onBack} />
      {page}
    </View>
  ) : (
    page
  );
}
